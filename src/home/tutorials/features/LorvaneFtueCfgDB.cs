/// <summary>The screens of the feature tutorials, by category.</summary>
public class LorvaneFtueCfgDB : DataAsset
{
    /// <summary>
    /// A name that occurs twice, ignoring case, resolves to the later category, because the
    /// controller fills its map in array order.
    /// </summary>
    public CategoryCfg[] ftues = [];
    public FakePerkFtueData? fakeFtuePerkData;

    /// <summary>
    /// Null until the globals exist and hold a tutorial configuration, so callers test it before
    /// use.
    /// </summary>
    public static LorvaneFtueCfgDB? Inst => LorvaneGlobals.Inst?.lorvaneFtueDBCfg;

    /// <summary>
    /// The numbers are explicit and leave out 2. The dialog draws MOKU_ICON through its default
    /// case, so an unlisted number such as 2 gets the icon as well.
    /// </summary>
    public enum Character
    {
        ZIVO = 0,
        MOKU = 1,
        MOKU_ICON = 3,
        ZOVIV_3D = 4,
        ZOVIV_2D = 5,
        MINI_MOKU_LEFT = 6,
        MINI_MOKU_RIGHT = 7,
        NONE = 8,
    }

    /// <summary>
    /// PLAYER progress goes to the flag inventory, the other two to the saved data. Finish writes
    /// DEVICE to disk at once, while DONTCARE stays in memory until something else saves the same
    /// data.
    /// </summary>
    public enum SyncMethod
    {
        DEVICE,
        PLAYER,
        DONTCARE,
    }

    public enum FTUE_SOURCE
    {
        VIP,
        CLUB,
        INGAME,
        VOLCANOCARD,
        ONBOARDING,
        CLUB_RACE,
        ANIMAL_SANCTUARY,
    }

    /// <summary>Whether a tap finishes a screen, or the feature that shows it.</summary>
    public enum FINISH_METHOD
    {
        AUTO,
        MANUAL,
    }

    /// <summary>
    /// YES comes first and is therefore the default: an entry that sets nothing blocks taps on what
    /// lies behind it.
    /// </summary>
    public enum BLOCK_CLICK
    {
        YES,
        NO,
    }

    public enum EVENT_RECURING
    {
        NO,
        YES,
    }

    public enum SYMBOL
    {
        NONE,
        SMALL_ARROW,
        FINGER,
        TAP_TO_CONTINUE,
        FINGER_LEFT,
        FINGER_RIGHT,
    }

    /// <summary>
    /// Both forced modes switch off the dialog's own button. FORCE_CLICK presses the tapped object
    /// as well as the dialog, whereas FORCE_CLICK_AND_TRIGGER just passes the tap to the dialog's
    /// listener.
    /// </summary>
    public enum CLICK_EXCEPTION_MODE
    {
        NONE,
        FORCE_CLICK,
        FORCE_CLICK_AND_TRIGGER,
    }

    public class CategoryCfg
    {
        public string name = "";
        public string analyticsIdentifier = "ftue";

        /// <summary>An expression that must hold before any screen shows.</summary>
        public string requirements = "";
        /// <summary>
        /// Order matters, because the first unfinished screen is the next one. A category without
        /// screens counts as finished.
        /// </summary>
        public LorvaneFtueCfg[] screens = [];
    }

    /// <summary>Made-up perks for the club's island while its own tutorial runs.</summary>
    public class FakePerkFtueData
    {
        public ClubPerksModel? ftueFakePerks;
        public int volcanoCooldownMax;

        /// <summary>The island changes what it shows, never the configuration.</summary>
        public FakePerkFtueData DeepCopy() => new()
        {
            volcanoCooldownMax = volcanoCooldownMax,
            ftueFakePerks = ftueFakePerks == null ? null : new ClubPerksModel
            {
                volcanoMeter = ftueFakePerks.volcanoMeter,
                volcanoCoolDownCounter = ftueFakePerks.volcanoCoolDownCounter,
                perksInfo = [.. (ftueFakePerks.perksInfo ?? []).Select(static perk =>
                    new PerkModel { perkId = perk.perkId, progress = perk.progress, max = perk.max })],
                volcanoSetting = new ClubPerksModel.VolcanoSettingModel
                {
                    volcanoMax = ftueFakePerks.volcanoSetting.volcanoMax,
                    volcanoCoolDownMax = ftueFakePerks.volcanoSetting.volcanoCoolDownMax,
                },
            },
        };
    }

    public class LorvaneFtueCfg
    {
        /// <summary>
        /// Progress is stored under this id, not under the category. Changing it makes a seen
        /// screen count as new.
        /// </summary>
        public string id = "";
        public EVENT_RECURING isRecuringEvent;
        /// <summary>
        /// HideCategory compares this with the requested name exactly, including case.
        /// </summary>
        public string category = "";
        public string message = "";
        public bool useDialogUIV2;
        public Character characterToShow;
        public string characterAnimName = "";
        public SyncMethod syncMethod;
        public FINISH_METHOD finishMethod;
        public FTUE_SOURCE source;
        public BLOCK_CLICK blockClick;
        public string clickException = "";
        public CLICK_EXCEPTION_MODE forceOnlyClickException;
        public string locator = "loc_bottom";
        public SYMBOL needShowMoreDialogSymbol = SYMBOL.SMALL_ARROW;
        public bool needSpeechBubblePointer;
        public bool needArrow;
        public string arrowLocation = "";
        public bool needFinger;
        public string fingerLocationContext = "";
        public float timeBetweenLetters;
        public float delayTimeBeforeText;
        public bool needHighlight;
        public string[] highlightObjs = [];
        public bool disableDarkenBg;
        /// <summary>
        /// Zero or less leaves the shade's present alpha alone.
        /// </summary>
        public float setDarkBgAlpha;
        public string[] tags = [];
        public string sfxTag = "";
        public Action? onFtueCfgFinished;

        public bool HasTag(string tag) => tags.Contains(tag);

        /// <summary>
        /// Builds a new array on every call and does not look for duplicates, so adding "a" to
        /// ["a"] gives ["a", "a"].
        /// </summary>
        public void AddTag(string tag) => tags = [.. tags, tag];

        public void PlaySfxFromTag()
        {
            if (!string.IsNullOrEmpty(sfxTag))
                Services.Of<IJukeboxWrapper>().PlaySFX(sfxTag);
        }
    }
}
