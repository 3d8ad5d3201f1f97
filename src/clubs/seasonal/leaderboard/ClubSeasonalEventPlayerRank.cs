public interface IClubSeasonalEventPlayerRank
{
    string UserId { get; }

    string FacebookId { get; }

    string PlayerName { get; }

    string PicId { get; }

    int Score { get; }
}

/// <summary>A member's place in the club's season, as the server tells it.</summary>
public class ClubSeasonalEventPlayerRank : IClubSeasonalEventPlayerRank
{
    public string? tuid;
    public string? facebookId;

    [WrittenByPlayers]
    public string? playerName;
    public string? picId;
    public int score;

    public string UserId => tuid ?? "";

    public string FacebookId => facebookId ?? "";

    public string PlayerName => string.IsNullOrWhiteSpace(playerName) ? ProfilePageData.GuestName : playerName;

    public string PicId => picId ?? "";

    public int Score => score;

    /// <summary>The best first.</summary>
    public static int ScoreComparer(ClubSeasonalEventPlayerRank a, ClubSeasonalEventPlayerRank b) => b.score.CompareTo(a.score);
}
