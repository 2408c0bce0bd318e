import { personalRecords } from '../goals/neighbours';
import { seasonRecords } from '../season/records';
import { service } from '../service';

personalRecords.push(seasonRecords);

export default service({ title: 'Season' });
