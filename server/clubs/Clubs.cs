namespace Server;

/// <summary>What is kept of the clubs that players know from inside: the player's own, and those that he has left.</summary>
internal sealed class Clubs : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club (id text primary key, time integer not null) without rowid;
        create table club_count (club text, name text, value integer not null, primary key (club, name)) without rowid;
        create table club_member (number integer primary key, club text not null, id text not null, since integer not null, seen integer not null,
            points integer not null, unique (club, id));
        create table club_promise (club text, time integer, who text, deed integer not null, primary key (club, time, who)) without rowid;
        create table club_deed (id integer primary key, club text not null, time integer not null, kind text not null, who text not null,
            number integer not null, whom text not null);
        create index club_deed_time on club_deed (club, time);
        create table club_line (id integer primary key, club text not null, time integer not null, who text not null, pattern text not null,
            text text not null, deed integer not null);
        create index club_line_time on club_line (club, time);
        """,
        """
        create table club_record (id text primary key, record text not null) without rowid;
        create index club_member_id on club_member (id, since);
        """,
        """
        alter table club_member add column tributes integer not null default 0;
        create table club_week (club text, week text, total integer not null, members integer not null, progress text not null,
            primary key (club, week)) without rowid;
        create table club_week_member (club text, week text, who text, points integer not null, place integer not null, paid integer not null,
            primary key (club, week, who)) without rowid;
        """,
        """
        create table past_club as select * from club where 0;
        create table past_club_count as select * from club_count where 0;
        create table past_club_member as select * from club_member where 0;
        create table past_club_promise as select * from club_promise where 0;
        create table past_club_deed as select * from club_deed where 0;
        create table past_club_line as select * from club_line where 0;
        create table past_club_record as select * from club_record where 0;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
    }

    public override void Remember(Store store)
    {
        Forget(store);
        store.Run($"""
            insert into past_club select * from club;
            insert into past_club_count select * from club_count;
            insert into past_club_member select * from club_member;
            insert into past_club_promise select * from club_promise;
            insert into past_club_deed select * from club_deed;
            insert into past_club_line select * from club_line;
            insert into past_club_record select * from club_record;
            """);
    }

    /// <summary>Clubs go on from where they were. Those of which that isn't known begin anew, with the people that they have.</summary>
    public override void SetBack(Call call, TimeSpan by)
    {
        var (store, now) = (call.Store, call.Now.ToUnixTimeSeconds());
        if (store.One<long>($"select max(time) from past_club") > now) Forget(store);
        store.Run($"insert into past_club select id, {now} from club where time > {now} and id not in (select id from past_club)");
        BringBackPeople(store);
        BringBackTalk(store);
        // What is counted of tasks tells which were paid.
        store.Run($"""
            delete from club_count where club in (select id from past_club) and name not like 'quest%';
            insert or ignore into club_count select * from past_club_count;
            delete from club_promise where club in (select id from past_club);
            insert into club_promise select * from past_club_promise;
            update club set time = past.time from past_club past where past.id = club.id;
            """);
        Quests.SetBack(store, call.Now);
        ClubWeeks.SetBack(store, call.Now);
    }

    private static void Forget(Store store) => store.Run($"""
        delete from past_club; delete from past_club_count; delete from past_club_member; delete from past_club_promise; delete from past_club_deed;
        delete from past_club_line; delete from past_club_record;
        """);

    /// <summary>Who has lost his place because he seemed to be away for long has it again. Players stay where they have gone, and what they brought counts.</summary>
    private static void BringBackPeople(Store store) => store.Run($"""
        insert or replace into past_club_count select club, {Club.Brought} || id, one.points - iif(week.value = past_week.value, past.points, 0)
            from club_member one join past_club_member past using (club, id) join club_count week using (club) join past_club_count past_week using (club, name)
                where name = {Perks.End} and id in (select uuid from player);
        delete from club_member where club in (select club from past_club_member) and id not in (select uuid from player);
        update club_member set seen = past.seen, points = past.points, tributes = past.tributes from past_club_member past
            where past.club = club_member.club and past.id = club_member.id;
        insert into club_member (club, id, since, seen, points, tributes)
            select club, id, since, seen, points, tributes from past_club_member where id not in (select id from club_member) order by number;
        update club_member set since = min(since, past.time), seen = min(seen, past.time) from past_club past where past.id = club;
        update club_record set record = json_set(club_record.record, '$.ownerId', past.record ->> '$.ownerId',
            '$.extraData.coordinators', json(past.record -> '$.extraData.coordinators')) from past_club_record past where past.id = club_record.id;
        """);

    /// <summary>What players said meanwhile stays said.</summary>
    private static void BringBackTalk(Store store) => store.Run($"""
        update club_line set club = '' where pattern <> '' and id = (select max(id) from club_line);
        delete from club_line where pattern <> '' and time > (select time from past_club where id = club);
        insert or ignore into club_line select * from past_club_line;
        delete from club_deed where time > (select time from past_club where id = club) and id not in (select deed from club_line);
        insert or ignore into club_deed select * from past_club_deed;
        update club_line set time = min(club_line.time, past.time) from past_club past where past.id = club;
        update club_deed set time = min(club_deed.time, past.time) from past_club past where past.id = club;
        """);
}
