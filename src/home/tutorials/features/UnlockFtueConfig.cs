public interface IUnlockFtueConfig
{
    bool ShouldShowFtueForType(FtueType type);
}

/// <summary>When a feature is introduced, and when its unlocking is celebrated.</summary>
public partial class UnlockFtueConfig : DataAsset
{
    public const string STAR_BONUS_UNLOCK_FTUE_KEY = "star_bonus_unlock_ftue";

    public static readonly int defaultClubsUnlockLevel = 21;
    public static readonly int defaultQuestsUnlockLevel = 14;
    public static readonly int defaultLBUnlockLevel = 30;
    public static readonly int defaultStarBonusUnlockLevel = 15;
    public static readonly int defaultFriendCenterUnlockLevel = 5;

    public bool isFtueFeatureActive;

    /// <summary>Until the player has reached it, his map shows nothing that he can't use yet.</summary>
    public int firstLevelOfFtues;
    public int startLevelToShowOldCoinTutorial = 3;

    public static UnlockFtueConfig? Inst => LorvaneGlobals.Inst?.ftueConfig;

    public static bool CheckHasInst_NoCreate() => Inst.Exists();
}

/// <summary>The same rules for those who are given what they need.</summary>
public class UnlockFtueConfigWrapper : IUnlockFtueConfig
{
    public bool ShouldShowFtueForType(FtueType type)
    {
        if (UnlockFtueConfig.Inst is { } config)
            return config.ShouldShowFtueForType(type);
        HOKU.Error("UnlockFtueConfigWrapper.ShouldShowFtueForType() accessing the UnlockFtueConfig too early!", HOKU.Topic.FTUE);
        return false;
    }
}
