/// <summary>One track of levels, and how it opens.</summary>
[NotBuilt]
[Serializable]
public partial class PlayfieldTrack
{
    public const string EXPERT_LEVEL_LOCKED_DESC = "expert_levels_locked_desc";

    public static readonly string BRIEFCASE_NOTIFICATION_PP_KEY = "LORVANE_BONUS_NOTIFICATION_";

    public int trackId;
    public UnlockType unlockType;
    public int trackUnlock;
    public int levelUnlock;
    public int numAvailableLevelsAmazon;
    public int numAvailableLevelsAndroid;
    public int numAvailableLevelsIOS;
    public int numAvailableLevelsWindows;
    public PlayfieldData[] playfieldDatas = [];
    public string unlockedDialogTitle = "";
    public string unlockedDialogMsg = "";
    public string moreLevelsDialogTitle = "";
    public string moreLevelsDialogMsg = "";
    public string anim_name = "";

    public int NumAvailableLevels
    {
        get => numAvailableLevelsAndroid;
        set => numAvailableLevelsAndroid = value;
    }

    public bool IsUnlocked() => false;

    public string GetLockedReason() => "";

    public CoroutineHandle? ShowUnlockedMessage() => null;

    public void BonusOpened()
    {
    }

    public bool ShouldShowNotification() => false;

    public void ShowMoreLevelsAvailableMessage()
    {
    }

    public enum UnlockType
    {
        LEVEL_COMPLETION = 0,
        VEXO_CROSSPROMO = 1,
        PARTNER_CROSSPROMO = 2,
        PAID_OR_COMPLETION = 3,
        ONBOARDING = 4,
    }
}
