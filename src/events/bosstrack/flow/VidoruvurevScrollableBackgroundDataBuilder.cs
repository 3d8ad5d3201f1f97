using GenericScrollableBackground;

public interface IVidoruvurevScrollableBackgroundDataBuilder
{
    IScrollableBackgroundData? CreateScrollableBackgroundData(IVidoruvurevEventConfig eventConfig);
}

/// <summary>Describes an event of the boss track to the map that it is played on.</summary>
public sealed class VidoruvurevScrollableBackgroundDataBuilder(IVidoruvurevDbWrapper vidoruvurevDb, ICustomLogger logger)
    : IVidoruvurevScrollableBackgroundDataBuilder
{
    /// <summary>Levels on one piece of the strip.</summary>
    private const int NUM_LEVEL_NODES_PER_NODEPATH = 10;

    public IScrollableBackgroundData? CreateScrollableBackgroundData(IVidoruvurevEventConfig eventConfig)
    {
        if (vidoruvurevDb.GetGeneralConfig(eventConfig) is not { } rules)
        {
            logger.ErrorLog("VidoruvurevScrollableBackgroundData.CreateScrollableBackgroundData() - general config null");
            return null;
        }
        var levels = vidoruvurevDb.GetLevelConfigsByLevelGroupId(rules) ?? [];
        return new ScrollableBackgroundData
        {
            ScrollListItemCount = rules.TotalLevels / NUM_LEVEL_NODES_PER_NODEPATH,
            TotalLevels = rules.TotalLevels,
            Theme = $"{rules.HazardTheme}",
            CompletionRewardId = eventConfig.FinalRewardId,
            UseCuratedLevels = true,
            GameState = GameStateMachine.State.Vidoruvurev,
            FromState = VidoruvurevMainUIEntranceFlow.GetFromState(),
            GoldStarsAllowed = true,
            RandomizerConfig = new RandomizerConfig { sequencerSeed = rules.SequencerSeed, minObjectSeqRepeatGap = rules.MinObjectSeqRepeatGap },
            CuratedLevelConfigs = [.. levels.Select(static level => new CuratedLevelConfig
            {
                trackId = level.CuratedTrack, level = level.CuratedLevel, levelIndex = level.LevelNumber,
            })],
            RewardConfigs = [.. levels.Where(static level => level.HasRewardAfterLevelCompletion).Select(static level => new PlacedRewardConfig
            {
                afterLevelIndex = level.LevelNumber, rewardId = level.RewardId,
            })],
            ObjectConfigs = [.. vidoruvurevDb.GetObjectConfigs(rules) ?? []],
            ExpirationTimeUTC = eventConfig.EndTimeUTC,
            LoggingTopic = HOKU.Topic.VIDORUVUREV,
            GameSource = ScrollableBackgroundGameSource.Vidoruvurev,
            GameKey = GameModeKeys.Vidoruvurev,
            GameType = LorvaneActiveGameInfo.LorvaneGameType.Vidoruvurev,
            PlayerMarkerType = PlayerMarkerType.Character,
            PlayerMarkerCharacter = $"{VidoruvurevCharacter.Ziv}",
            EventEndedAlertTitle = "vidoruvurev_title",
            EventEndedAlertBody = "vidoruvurev_event_ended",
        };
    }
}
