import type { ReportAction } from '../routeParams';

export const reports: {
  id: ReportAction;
  name: string;
  question: string;
  warning?: string;
  heading: string;
  button: string;
}[] = [
  {
    id: 'REPORT_USER',
    name: 'Report User',
    question: 'Are you sure you want to report this user ?',
    heading: 'Report Content',
    button: 'Report',
  },
  {
    id: 'REPORT_CONTENT',
    name: 'Report Objectionable Content',
    question: 'Are you sure you want to report this content ?',
    heading: 'Report Content',
    button: 'Report',
  },
  {
    id: 'REMOVE_USER',
    name: 'Remove User',
    question: 'WARNING: Are you sure you want to remove this user?',
    warning:
      'YOU WILL LOSE ALL ACCESS TO THIS USER IN VelmoraTV AND WILL HAVE TO CONTACT YOUR COMMUNITY ADMIN TO RE-ENABLE COMMUNICATIONS!',
    heading: 'Remove User',
    button: 'Remove',
  },
];
