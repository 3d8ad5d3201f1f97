/*
 * Holds the levels of a track with its rule for opening, and shows the messages about locked,
 * unlocked and added levels. Whether a normal map track is open is decided by PlayfieldDataDB; for
 * the others the completion of a single level can decide. What the player has been told is kept in
 * the preferences under keys that end in trackId, so the id must be set before these methods run,
 * which the database does on loading. BonusOpened sets the briefcase mark, and
 * ShowMoreLevelsAvailableMessage clears it when levels were added.
 */
using System.Collections;

/// <summary>One track of levels, how it opens, and what players away from the map are told of it.</summary>
[Serializable]
public partial class PlayfieldTrack
{
    public const string EXPERT_LEVEL_LOCKED_DESC = "expert_levels_locked_desc";

    public static readonly string BRIEFCASE_NOTIFICATION_PP_KEY = "LORVANE_BONUS_NOTIFICATION_";

    private const string UnlockMessageKey = "LORVANE_BONUS_UNLOCKMSG_";
    private const string AvailableLevelsKey = "LORVANE_BONUS_AVAILABLE_LEVELS_";

    public int trackId;
    public UnlockType unlockType;
    /// <summary>
    /// Names, together with levelUnlock, the level to complete. IsUnlocked uses the pair only for
    /// tracks that are not normal map tracks.
    /// </summary>
    public int trackUnlock;
    public int levelUnlock;
    public int numAvailableLevelsAmazon;

    /// <summary>0 stands for all that there are.</summary>
    public int numAvailableLevelsAndroid;
    public int numAvailableLevelsIOS;
    public int numAvailableLevelsWindows;
    public PlayfieldData[] playfieldDatas = [];
    public string lockedDialogTitle = "expert_levels_locked_title";
    public string lockedDialogMsg = EXPERT_LEVEL_LOCKED_DESC;
    public string unlockedDialogTitle = "";
    public string unlockedDialogMsg = "";
    public string moreLevelsDialogTitle = "";
    public string moreLevelsDialogMsg = "";

    /// <summary>What brings the track to the map; without it, it opens in silence.</summary>
    public string anim_name = "";

    public int NumAvailableLevels
    {
        get => numAvailableLevelsAndroid;
        set => numAvailableLevelsAndroid = value;
    }

    private static IOwnPrefsService PlayerPrefs => Locator.Inst.GetRequiredService<IOwnPrefsService>();

    /// <summary>
    /// Kinds other than the two that ask for a completion count as open at once, so a new kind is
    /// open too unless it is added here.
    /// </summary>
    public bool IsUnlocked() => unlockType is not (UnlockType.LEVEL_COMPLETION or UnlockType.PAID_OR_COMPLETION)
        || (PlayfieldDataDB.IsNormalMapTrack(trackId)
            ? PlayfieldDataDB.IsTrackUnlocked(trackId)
            : PlayfieldDataDB.IsCompleted(trackUnlock, levelUnlock));

    /// <summary>
    /// The translated text must keep {0} for the level number; with a levelUnlock of 40 the
    /// fallback reads "COMPLETE LEVEL 40 TO UNLOCK THESE LEVELS!".
    /// </summary>
    public string GetLockedReason() => unlockType != UnlockType.LEVEL_COMPLETION
        ? ""
        : string.Format(Text.Inst.TranslateWithFallback(lockedDialogMsg, "COMPLETE LEVEL {0} TO UNLOCK THESE LEVELS!"), levelUnlock);

    /// <summary>Of the tracks that only open with money or a partner there is nothing to tell.</summary>
    public void ShowLockedMessage()
    {
        if (unlockType == UnlockType.LEVEL_COMPLETION)
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains(lockedDialogTitle), GetLockedReason(), "OK");
    }

    /// <summary>Told once for each track.</summary>
    public CoroutineHandle? ShowUnlockedMessage()
    {
        if (PlayerPrefs.GetInt(UnlockMessageKey + trackId) != 0)
            return null;
        // Noted before the dialog starts, so a second call while it is still open returns null and
        // does not show it again.
        PlayerPrefs.SetInt(UnlockMessageKey + trackId, 1);
        return UpdateMgr.Inst.StartSequence(Message(unlockedDialogTitle, unlockedDialogMsg));
    }

    /// <summary>The briefcase points out a track until it is opened.</summary>
    public bool ShouldShowNotification() => PlayerPrefs.GetInt(BRIEFCASE_NOTIFICATION_PP_KEY + trackId) == 0;

    public void BonusOpened()
    {
        if (!ShouldShowNotification())
            return;
        PlayerPrefs.SetInt(BRIEFCASE_NOTIFICATION_PP_KEY + trackId, 1);
        PlayerPrefs.Save();
    }

    public void ShowMoreLevelsAvailableMessage()
    {
        // 0 means that no count was noted yet, so the first call only stores one. With 20 known
        // and 30 available the message appears and 30 is stored, and the next call stays silent.
        var known = PlayerPrefs.GetInt(AvailableLevelsKey + trackId);
        if (known > 0 && known < NumAvailableLevels)
        {
            UpdateMgr.Inst.StartSequence(Message(moreLevelsDialogTitle, moreLevelsDialogMsg));
            // Makes ShouldShowNotification true again, so the briefcase points out the track until
            // it is opened once more.
            PlayerPrefs.SetInt(BRIEFCASE_NOTIFICATION_PP_KEY + trackId, 0);
        }
        PlayerPrefs.SetInt(AvailableLevelsKey + trackId, NumAvailableLevels);
    }

    /// <summary>
    /// As an iterator it does nothing until the sequence runs it; only then are the texts
    /// translated and the dialog opened.
    /// </summary>
    private static IEnumerator Message(string title, string text)
    {
        yield return Locator.Inst.GetRequiredService<IGenericDialogManager>()
            .Alert(Text.Inst.TranslateIfContains(title), Text.Inst.TranslateIfContains(text), "OK");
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
