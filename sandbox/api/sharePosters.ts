import {fields, integer} from '../fields.ts';
import {drawPoster, drawReportPoster, posterPlaces, posterSubjects, reportPlaces} from '../posters.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

type SubjectName = keyof typeof posterSubjects;

const names = Object.keys(posterSubjects) as SubjectName[];
const offers = {
  free: '免费领一节体验课',
  buy: '体验课仅需19元',
  activity: '暑期班开始报名',
  summer: '一起参加暑期班',
} as const;
/** The parts that the app adds to a campaign's poster: a QR code and the child's face. */
const POSTER_ITEM = {code: 1, avatar: 4};
/** Campaigns have higher posters than the others, with the QR code at the same distance from the bottom. */
const [USUAL_HEIGHT, CAMPAIGN_HEIGHT] = [1200, 1334];
const places = {invite: 11, vipAppointment: 12, evaluate: 13, appBuy: 14, home: 15};

/** The posters that families share, and where their QR codes lead. */
export default function sharePosters(service: Service, world: World) {
  service.staticJson('/app/parent/share-poster/data.json', () => {
    const landing = (name: string) => `${world.serviceUrl}/campaigns/${100 + names.indexOf(name as SubjectName)}?cid=3`;
    const entry = (offer: keyof typeof offers) => {
      const picture = (name: string) => ({image: `/share-poster/${offer}/${name}.svg`, url: landing(name)});
      const appData = Object.fromEntries(names.map(name => [name, picture(name)]));
      const locations = Object.entries(places).map(([name, appCid]) => [
        name,
        {appCid, appChannel: `app-${name}`, appData},
      ]);
      return {...posterPlaces, ...picture('all'), locations: Object.fromEntries(locations)};
    };
    return {
      free: entry('free'),
      buy: entry('buy'),
      activity: entry('activity'),
      activityAll: entry('activity'),
      summerBuy: entry('summer'),
      freeBuy: entry('free'),
      report: {
        ...reportPlaces,
        url: `${world.serviceUrl}/campaigns/100`,
        images: Object.fromEntries(names.map(name => [name, `/share-poster/report/${name}.svg`])),
        channelData: {appCid: 16, appChannel: 'app-report'},
      },
    };
  });

  service.http.get<{Params: {offer: string; name: string}}>(
    '/static/share-poster/:offer/:name.svg',
    (request, reply) => {
      const {offer, name} = request.params;
      const subject = posterSubjects[name as SubjectName];
      if (!subject) return reply.callNotFound();
      const picture =
        offer === 'report'
          ? drawReportPoster(subject)
          : drawPoster(
              subject,
              offers[offer as keyof typeof offers] ?? offers.free,
              offer === 'campaign' ? CAMPAIGN_HEIGHT : USUAL_HEIGHT,
            );
      return reply.type('image/svg+xml').send(picture);
    },
  );

  service.get(
    '/s/campaigns/publish/:id',
    {query: fields({channel: integer(), platform: integer()})},
    ({query, params}) => {
      const {codeX, codeY, avatarX, avatarY} = posterPlaces;
      return {
        appId: 0,
        posters: [
          {
            uri: `${world.serviceUrl}/campaigns/${params.id}?cid=${query.channel}`,
            image: `${world.serviceUrl}/static/share-poster/campaign/english.svg`,
            width: 750,
            height: CAMPAIGN_HEIGHT,
            shareType: 0,
            desc: '分享给好友，一起学习更有趣',
            items: [
              {
                itemType: POSTER_ITEM.code,
                axisX: codeX,
                axisY: codeY + CAMPAIGN_HEIGHT - USUAL_HEIGHT,
                width: 186,
                height: 186,
              },
              {itemType: POSTER_ITEM.avatar, axisX: avatarX, axisY: avatarY, width: 80, height: 80},
            ],
          },
        ],
      };
    },
  );
}
