/// <summary>Some days with levels of their own: each game brings points, as many times as entries were bet, and points bring prizes.</summary>
public class BetUpCfgDBV2 : DataAsset, IBetUpCfgDBV2
{
    public bool isEnabled;

    /// <summary>Where two overlap, the first one counts.</summary>
    public BetUpV2Event[] events = [];
    public MultiplierTier[] multiplierTiers = [];
    public BetupV2LevelCfg[] levelCfgs = [];
    public BetupV2Reward[] allRewards = [];
    public BetupV2AnimalReward[] allAnimalRewards = [];

    public bool IsEnabled => isEnabled;

    public BetUpV2Event[] Events => events;

    public MultiplierTier[] MultiplierTiers => multiplierTiers;

    public BetupV2LevelCfg[] LevelCfgs => levelCfgs;

    public BetupV2Reward[] AllRewards => allRewards;

    public BetupV2AnimalReward[] AllAnimalRewards => allAnimalRewards;
}

public interface IBetUpCfgDBV2
{
    bool IsEnabled { get; }

    BetUpV2Event[]? Events { get; }

    MultiplierTier[]? MultiplierTiers { get; }

    BetupV2LevelCfg[]? LevelCfgs { get; }

    BetupV2Reward[]? AllRewards { get; }

    BetupV2AnimalReward[]? AllAnimalRewards { get; }
}

[Serializable]
public class BetUpV2Event : BetUpEvent
{
    public int minLevel;
    public int totalGamesAllowed;
    public int pointsWinGame;
    public int pointsLoseGame;
    public string levelCfgId = "";
    public string rewardSetId = "";
}

/// <summary>The levels of an event, in the order in which they are played.</summary>
[Serializable]
public class BetupV2LevelCfg
{
    public string id = "";
    public int curatedTrack;
    public int[] curatedLevels = [];
}

/// <summary>A prize, and the points that it takes.</summary>
[Serializable]
public abstract class BetupV2Prize
{
    /// <summary>All prizes of an event share it.</summary>
    public string id = "";
    public int pointsRequired;
    public string rewardId = "";

    /// <summary>What the game shows; without any, the prize is never paid.</summary>
    public int amount;

    public virtual bool CanBeWon => amount > 0;
}

/// <summary>A prize on the balloon's mast.</summary>
[Serializable]
public class BetupV2Reward : BetupV2Prize
{
    public string visualCfgId = "";
    public bool highlight;

    /// <summary>Leaves its place on the mast free.</summary>
    public bool emptyNode;

    public override bool CanBeWon => base.CanBeWon && !emptyNode;
}

/// <summary>A prize at the jeep's road.</summary>
[Serializable]
public class BetupV2AnimalReward : BetupV2Prize
{
    /// <summary>The part of the road that leads to it.</summary>
    public float placement;
    public float trackOffSetX;
    public float trackOffSetY;
}

public interface IBetUpV2CfgDBWrapper
{
    bool IsEnabled { get; }

    bool DataLoaded { get; }

    MultiplierTier[] GetMultiplierTiers(string tierId);

    BetUpV2Event? GetEvent(string? eventId);

    BetUpV2Event[] GetAllEvents();

    /// <summary>From the first to the last.</summary>
    List<BetupV2Reward> GetSortedRewardCfgs(string? eventId);

    List<BetupV2AnimalReward> GetSortedAnimalRewardCfgs(string? eventId);

    int[]? GetCuratedLevels(string? eventId);

    int GetCuratedTrack(string? eventId);

    int GetMaxGamesAllowed(string? eventId);
}

public sealed class BetUpV2CfgDBWrapper : LiveOpsScriptableObjectConfigWrapper<IBetUpCfgDBV2>, IBetUpV2CfgDBWrapper
{
    public const string GAME_MODE_KEY = GameModeKeys.BetupV2;

    public bool IsEnabled => GlobalConfigObject?.IsEnabled == true;

    public bool DataLoaded => IsLoaded(true) && GlobalConfigObject is { IsEnabled: true, Events: not null, MultiplierTiers: not null, LevelCfgs: not null, AllRewards: not null };

    protected override IBetUpCfgDBV2? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.betUpEventDBV2;

    public MultiplierTier[] GetMultiplierTiers(string tierId) => MultiplierTier.Of(tierId, GlobalConfigObject?.MultiplierTiers);

    public BetUpV2Event? GetEvent(string? eventId) => Array.Find(GetAllEvents(), one => one.id == eventId);

    public BetUpV2Event[] GetAllEvents() => GlobalConfigObject?.Events ?? [];

    public List<BetupV2Reward> GetSortedRewardCfgs(string? eventId) => PrizesOf(eventId, GlobalConfigObject?.AllRewards);

    public List<BetupV2AnimalReward> GetSortedAnimalRewardCfgs(string? eventId) => PrizesOf(eventId, GlobalConfigObject?.AllAnimalRewards);

    public int[]? GetCuratedLevels(string? eventId) => LevelsOf(eventId)?.curatedLevels;

    public int GetCuratedTrack(string? eventId) => LevelsOf(eventId)?.curatedTrack ?? 0;

    public int GetMaxGamesAllowed(string? eventId) => GetEvent(eventId)?.totalGamesAllowed ?? 0;

    private BetupV2LevelCfg? LevelsOf(string? eventId) =>
        GetEvent(eventId) is { levelCfgId.Length: > 0 } found ? Array.Find(GlobalConfigObject?.LevelCfgs ?? [], list => list.id == found.levelCfgId) : null;

    private List<T> PrizesOf<T>(string? eventId, T[]? all) where T : BetupV2Prize => GetEvent(eventId) is { rewardSetId.Length: > 0 } found
        ? [.. (all ?? []).Where(prize => prize.id == found.rewardSetId).OrderBy(static prize => prize.pointsRequired)]
        : [];
}
