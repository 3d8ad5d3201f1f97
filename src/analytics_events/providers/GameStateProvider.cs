/*
 * Gives events the state of the game as text, read afresh at each access from two static sources,
 * CommonAnalyticsDataHelper and LorvaneAnalyticsV2, so two readings differ if the game has moved
 * on between them.
 */
namespace LorvaneEvents;

public interface IGameStateProvider
{
    string? GameType { get; }

    string? GameState { get; }

    string? GlobalFlags { get; }

    string? LevelSessionId { get; }

    string? CurrentScreen { get; }
}

public sealed class GameStateProvider : IGameStateProvider
{
    public string? GameType => CommonAnalyticsDataHelper.GetGameTypeString();

    public string? GameState => CommonAnalyticsDataHelper.GetGameStateString();

    public string? GlobalFlags => CommonAnalyticsDataHelper.GetGlobalFlagString(CommonAnalyticsDataHelper.AnalyticVersion.V3);

    public string? LevelSessionId => LorvaneAnalyticsV2.levelSessionId;

    public string CurrentScreen => LorvaneAnalyticsV2.GetCurrentScreen();
}
