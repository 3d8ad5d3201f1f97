using System.Globalization;

/// <summary>How a club begins a new season.</summary>
public enum ClubLeaguesNewSeasonStatus
{
    PROMOTE = 0,
    DEMOTE = 1,
    STAY = 2,
    STAY_TOP = 3,
}

/// <summary>Reports what the player sees of the clubs' leagues, with how his club stood when he last looked.</summary>
public static class ClubLeaguesAnalytics
{
    public const string EVENT_NAME = "club_league";

    public static void SendShowInfoEvent() => Send("league_info", "show");

    public static void SendLeagueMovementEvent(ClubLeaguesNewSeasonStatus movement, int prevLeagueId, int newLeagueId) => Send("league_movement", movement switch
    {
        ClubLeaguesNewSeasonStatus.PROMOTE => "promote",
        ClubLeaguesNewSeasonStatus.DEMOTE => "demote",
        _ => "stay",
    }, prevLeagueId.ToString(CultureInfo.InvariantCulture), newLeagueId.ToString(CultureInfo.InvariantCulture));

    private static void Send(string what, string how, string from = "", string to = "")
    {
        var known = PlayerData.GetPlayerData().clubLeaguesPlayerData ?? new ClubLeaguesPlayerData();
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, what, how, from, to, known.lastKnownTotalPoints, known.lastKnownRank, known.lastKnownEventId ?? "");
    }
}
