namespace SmartDealer;

/// <summary>Makes the dealer of each game.</summary>
public sealed class CardDealerFactory : ICardDealerFactory
{
    private const int EndOfWorldTrack = 9001;

    public ICardDealer CreateDealer(ILorvaneGameState game, bool isEndOfWorld, int trackId, int endOfWorldLevelIndex, int currentLevelId,
        LevelStatusData levelStatus) => CreateOriginalSmartDealer(game, isEndOfWorld, trackId, endOfWorldLevelIndex, currentLevelId, levelStatus);

    public static WeightedCardDealer CreateOriginalSmartDealer(ILorvaneGameState game, bool isEndOfWorld, int trackId, int endOfWorldLevelIndex,
        int currentLevelId, LevelStatusData levelStatus)
    {
        var (track, level) = isEndOfWorld ? (EndOfWorldTrack, endOfWorldLevelIndex) : (trackId, currentLevelId);
        var inputs = new LevelSettingInputs(track, level, levelStatus.timesFailed, levelStatus.completed);
        return new WeightedCardDealer(game, Locator.Inst.GetRequiredService<ISmartDealerConfig>().GetSettingsForLevel(inputs));
    }
}
