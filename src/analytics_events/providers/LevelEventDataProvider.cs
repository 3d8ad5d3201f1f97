/*
 * Turns the running live event into text fields for level events. The tier depends on the active
 * game type, while the end-of-world fields depend only on the app's level index. A field that does
 * not apply is null, and nothing is stored between readings.
 */
namespace LorvaneEvents;

/// <summary>What a level event tells of the live event that the level belongs to.</summary>
public interface ILevelEventDataProvider
{
    string? EventTier { get; }

    string? EndOfWorldLevelIndex { get; }

    string? EndOfWorldSeasonId { get; }
}

public sealed class LevelEventDataProvider(ILorvaneApp lorvaneApp) : ILevelEventDataProvider
{
    private const string NoSeason = "null";

    /// <summary>
    /// For a seasonal event the tier is the one after the last claimed, so 2 claimed gives "3". The
    /// club tier is the completed node's index as it is, or null without a score or a season.
    /// </summary>
    public string? EventTier => LorvaneActiveGameInfo.Inst.OrNull()?.ActiveGameType switch
    {
        LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent => ClubTier()?.ToString(),
        LorvaneActiveGameInfo.LorvaneGameType.SeasonalEvent => $"{Services.Of<ISeasonalEventProgress>().LastTierClaimed + 1}",
        _ => null,
    };

    /// <summary>Counted from one.</summary>
    public string? EndOfWorldLevelIndex => IsAtEndOfWorld ? $"{lorvaneApp.EndOfWorldLevelIndex + 1}" : null;

    /// <summary>
    /// At the end of the world a missing season gives the text "null"; anywhere else the value is a
    /// real null.
    /// </summary>
    public string? EndOfWorldSeasonId =>
        IsAtEndOfWorld ? Services.Of<IEndOfWorldManager>().GetCurrentSeason(false)?.Id ?? NoSeason : null;

    /// <summary>
    /// A negative index means not there. Zero is already the first level and is reported as "1".
    /// </summary>
    private bool IsAtEndOfWorld => lorvaneApp.EndOfWorldLevelIndex >= 0;

    /// <summary>Only the player's own points limit it.</summary>
    private static int? ClubTier()
    {
        var manager = Services.Of<IClubSeasonalEventManager>();
        return manager.GetCurrentScoreSnapshot() is { } score
            ? manager.TryGetCurrentSeason()?.GetLastCompletedNodeIndex(score.PersonalScore, int.MaxValue)
            : null;
    }
}
