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
    ];

    public override void Map(Routes routes, Backend backend)
    {
    }
}
