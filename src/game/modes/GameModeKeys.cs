using static LorvaneActiveGameInfo;

/// <summary>The keys by which features name their kinds of games.</summary>
public static class GameModeKeys
{
    public const string ClubCompetition = "club_competition";
    public const string SeasonalEvent = "se_hold_card";
    public const string FriendCenterChallenge = "friend_challenge";
    public const string EndOfWorld = "end_of_world";
    public const string ClubSeasonalEvent = "club_seasonal_event";
    public const string BetupV2 = "betup_v2";
    public const string DadideZevuz = "streak_mania";
    public const string ClubRace = "club_race";
    public const string MokuBar = "moku_bar";
    public const string Vidoruvurev = "vidoruvurev";
    public const string AnimalSanctuary = "betup_v2_animal_sanctuary";

    /// <summary>Any other key stands for an ordinary game.</summary>
    public static LorvaneGameType TypeOf(string key) => key switch
    {
        ClubCompetition => LorvaneGameType.ClubCompetition,
        SeasonalEvent => LorvaneGameType.SeasonalEvent,
        FriendCenterChallenge => LorvaneGameType.FriendChallenge,
        EndOfWorld => LorvaneGameType.EndOfWorld,
        ClubSeasonalEvent => LorvaneGameType.ClubSeasonalEvent,
        BetupV2 => LorvaneGameType.BetupV2,
        DadideZevuz => LorvaneGameType.DadideZevuz,
        ClubRace => LorvaneGameType.ClubRace,
        MokuBar => LorvaneGameType.MokuBar,
        Vidoruvurev => LorvaneGameType.Vidoruvurev,
        AnimalSanctuary => LorvaneGameType.BetupV2_AnimalSanctuary,
        _ => LorvaneGameType.Normal,
    };
}
