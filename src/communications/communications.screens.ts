/*
 * Maps the route names of the communications area to the components that draw them. The keys have
 * to match the names listed in the area definition, odd spellings included, since those names are
 * what navigation uses.
 */
import { CommuicationNavigator } from './CommuicationNavigator';
import { CSVInstructions } from './csv/CSVInstructions';
import { CommunicationDateScreen } from './dates/CommunicationDateScreen';
import { CommunicationsDB } from './documents/CommunicationsDB';
import { CommunicationPdfViewerScreen } from './viewer/CommunicationPdfViewerScreen';
import { CreateWebPageFavouriteScreen } from './web_pages/CreateWebPageFavouriteScreen';

export const screens = {
  COMMUNICATONS: CommuicationNavigator,
  COMMUNICATONS_INDEX: CommunicationsDB,
  COMMUNICATIONS_DATE: CommunicationDateScreen,
  CREATE_WEBPAGE_FAV_SCREEN: CreateWebPageFavouriteScreen,
  COMMUNICATION_PDF_VIEWER_SCREEN: CommunicationPdfViewerScreen,
  COMMUNICATION_CSV_INSTRUCTIONS: CSVInstructions,
};
