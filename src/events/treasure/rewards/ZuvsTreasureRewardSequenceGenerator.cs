/*
 * Produces the sequence of cards for one treasure. The factory picks the generator from the
 * barrier, the onboarding state and the configured version. V1 rolls for one of the written
 * sequences. V2 draws rewards from the calendar's drops, lets the path builder spread them over
 * cards, and has the converter join them with the missed rewards. Both can answer null, so callers
 * of GenerateSequence must be ready for that.
 */
using static ZuvsTreasureRewardDB;
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;

public interface IZuvsTreasureRewardSequenceGeneratorFactory
{
    IZuvsTreasureRewardSequenceGenerator Create();
}

public interface IZuvsTreasureRewardSequenceGenerator
{
    ZuvsTreasreRewardSequence? GenerateSequence(int track);
}

/// <summary>Chooses how this treasure's rewards are found.</summary>
public sealed class ZuvsTreasureRewardSequenceGeneratorFactory(IZuvsTreasureConfig config, IZuvsTreasureRewardDB rewardDB, IBarrierService barrierService,
    ICustomLogger logger, IZuvsTreasureDropConfigsSelection dropSelection, IZuvsTreasureRandomRewardsCreator rewardsCreator,
    IZuvsTreasureMissedRewardsCreator missedRewardsCreator, IZuvsTreasureRewardPathBuilder pathBuilder,
    IZuvsTreasureRewardListToRewardSequenceConverter sequenceCreator) : IZuvsTreasureRewardSequenceGeneratorFactory
{
    private const string Name = "ZuvsTreasureRewardSequenceGeneratorSelector.Select()";

    public IZuvsTreasureRewardSequenceGenerator Create()
    {
        // Until the barrier is passed, neither version nor onboarding state is read; the error is
        // logged and V1 serves as the fallback.
        if (!logger.Demand(barrierService.AfterBarrier, $"{Name} before after barrier!"))
            return new ZuvsTreasureRewardSequenceGeneratorV1(rewardDB);
        var version = config.GetRewardSystemVersion();
        // The order counts: version 1 and onboarding settle on V1 before the version is checked,
        // so an unknown version is logged only outside onboarding. It then falls back to V1 as
        // well.
        return version == 1 || rewardDB.ShouldUseOnboardingOnlyRewardSequences()
            || !logger.Demand(version == 2, $"{Name} unhandled reward system version: {version}")
                ? new ZuvsTreasureRewardSequenceGeneratorV1(rewardDB)
                : new ZuvsTreasureRewardSequenceGeneratorV2(dropSelection, rewardsCreator, missedRewardsCreator, pathBuilder, sequenceCreator);
    }
}

/// <summary>One of the written sequences, as often as its chance says.</summary>
public sealed class ZuvsTreasureRewardSequenceGeneratorV1(IZuvsTreasureRewardDB? rewardDB) : IZuvsTreasureRewardSequenceGenerator
{
    private const string NoDatabase = "Zuv's Treasure Reward DB is null!";

    public ZuvsTreasreRewardSequence? GenerateSequence(int track)
    {
        if (rewardDB == null)
        {
            HOKU.Error(NoDatabase, HOKU.Topic.ZUVS_TREASURE);
            Services.Of<ILorvaneDialogs>().ShowErrorRestartDialog(NoDatabase, "error_ignore", "error_restart", "error");
            return null;
        }
        // The roll is used up by the search below, so draw a new one for each sequence.
        var left = Chance.Range(0f, 100f);
        var sequences = rewardDB.ShouldUseOnboardingOnlyRewardSequences() ? rewardDB.ZuvsTreasureOnboardingRewardSequences : rewardDB.ZuvsTreasureRewardSequences;
        // Each sequence takes its chance off the roll, and the first to bring it to 0 or below
        // wins. With chances of 60 and 40, a roll of 75 leaves 15 and then -25, so the second is
        // chosen. If the chances add up to less than the roll, or no sequences are loaded, the
        // result is null.
        return Array.Find(sequences ?? [], sequence => (left -= sequence.chance) <= 0);
    }
}

/// <summary>Drops are drawn until the world's value is spent, and lie on as many cards as chance likes.</summary>
public sealed class ZuvsTreasureRewardSequenceGeneratorV2(IZuvsTreasureDropConfigsSelection dropSelection, IZuvsTreasureRandomRewardsCreator rewardsCreator,
    IZuvsTreasureMissedRewardsCreator missedRewardsCreator, IZuvsTreasureRewardPathBuilder pathBuilder,
    IZuvsTreasureRewardListToRewardSequenceConverter sequenceCreator) : IZuvsTreasureRewardSequenceGenerator
{
    /// <summary>The tenth card ends the game.</summary>
    private const int NUM_REWARD_CARDS = 9;

    public ZuvsTreasreRewardSequence? GenerateSequence(int track)
    {
        // This is the draw for a real game, so the rewards are reported as used.
        var drops = dropSelection.GetDropConfigsForMinigame(track, true);
        // Empty when no entry fits the track or when the filter left nothing. Leaving here also
        // spares the random draws below an empty list.
        if (drops.Count == 0)
            return null;
        var rewards = rewardsCreator.Create(drops, dropSelection.GetTotalRewardValueForMinigame(track));
        // Merging comes first: it frees cards, which the path builder can then fill by splitting.
        var path = pathBuilder.CreateFunRewardPath(NUM_REWARD_CARDS,
            pathBuilder.ConsolidateAndConvertExcessRewardsForPathCreation(NUM_REWARD_CARDS, rewards));
        // The path decides how many drops are drawn for after the end: 6 cards leave 9 - 6 = 3,
        // and a full path leaves none.
        return sequenceCreator.Convert(path, missedRewardsCreator.Create(NUM_REWARD_CARDS - path.Count, drops));
    }
}

public interface IZuvsTreasureRewardListToRewardSequenceConverter
{
    ZuvsTreasreRewardSequence Convert(List<Reward> rewards, List<Reward> afterEnd);
}

public sealed class ZuvsTreasureRewardListToRewardSequenceConverter : IZuvsTreasureRewardListToRewardSequenceConverter
{
    private const string AUTO_GEN_ID = "auto_generated";

    /// <summary>
    /// The End card divides what is won from what is only shown. The chance stays 0, as a generated
    /// sequence is never rolled for.
    /// </summary>
    public ZuvsTreasreRewardSequence Convert(List<Reward> rewards, List<Reward> afterEnd) => new()
    {
        rewardId = AUTO_GEN_ID,
        rewardSequence = [.. rewards, new Reward(Reward.RewardType.End, 0, 0), .. afterEnd],
    };
}
