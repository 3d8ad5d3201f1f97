public partial class TimerPosition
{
    public int xPos;
    public int yPos;
}

public interface IWaterfallBadgeCfg
{
    string Text { get; }
}

public partial class WaterfallBadgeCfg : IWaterfallBadgeCfg
{
    public string text = "";

    public string Text => text;
}

/// <summary>One announcement: its texts, pictures and buttons. Texts may be keys.</summary>
public partial class AnnouncementCfg : IDIPSPopupConfig, IDIPSOfferItem, IAnnouncementCfg, IComparable<AnnouncementCfg>
{
    public const string BOGO_TEMPLATE_ID = "OFFER_REWARD_UPDATE_BOGO";

    public string id = "";
    public string btnCommand = "";
    public string title = "";
    public string content = "";
    public string callForActionText = "";

    /// <summary>Pacific time; empty: no end.</summary>
    public string timerEndDate = "";
    public bool isShowButton;
    public bool isHideExitButton;
    public bool isShowContent;
    public bool isShowTitle;
    public bool isShowTimer;
    public bool isShowCoin;
    public bool isShowCoinSplash;
    public bool isShowMoku;
    public bool isMoreInfoButton;
    public string moreInfoButtonCode = "";

    /// <summary>Six numbers between commas: the place's x, y, z, then the size's.</summary>
    public string moreInfoButtonOffsetAndScale = "";
    public string button_one_id = "";
    public string button_one_param = "";
    public string button_two_id = "";
    public string button_two_param = "";
    public string button_three_id = "";
    public string button_three_param = "";
    public string btnImgUrl = "";
    public string titleImgUrl = "";
    public string timerImgUrl = "";
    public string offerImgUrl = "";
    public string bgImgUrl = "";

    /// <summary>Wins over <see cref="bgImgUrl"/>.</summary>
    public string bgImgUrlV2 = "";
    public string bgImgUrl_French = "";
    public string bgImgUrl_Italian = "";
    public string bgImgUrl_German = "";
    public string bgImgUrl_Spanish = "";
    public string themeId = "";
    public string wheelConfigId = "";
    public string storeType = "";

    /// <summary>What the single button sells and gives, where no button is configured.</summary>
    public string specialOfferGroupId = "";
    public string rewardId = "";
    public int alohaPoints;
    public string bundleName = "";
    public bool isRedBannerOff;
    public bool isTimerBackgroundOff;
    public bool setManualTimerPos;
    public TimerPosition? timerPosition;

    /// <summary>Above 0: whoever buys gets so much more on top.</summary>
    public float rewardMultiplier;
    public string assetBundleName = "";
    public WaterfallBadgeCfg[]? waterfallBadgeCfgs;
    public string templateId = "";

    /// <summary>Wins over everything that else decides on the template.</summary>
    public string templateIdV2 = "";
    public string postInitCode = "";

    /// <summary>Pictures that are on their way.</summary>
    [NotStored]
    public int imageDownloadCount;

    /// <summary>Pictures that are on their way or failed.</summary>
    [NotStored]
    public int imageDownloadOrErrorCount;

    private AnnouncementButtonsCfgCollection? btnConfigs;
    private DateTime? _endDateTime;

    /// <summary>The last picture has arrived or failed.</summary>
    public event Action? AllImagesFinishedDownloading;

    public string TimerEndDate => timerEndDate;

    public string ThemeId => themeId;

    public string Id => id;

    public string ButtonOneId => button_one_id;

    public string WheelConfigId => wheelConfigId;

    public float GetBogoRewardMultiplier => rewardMultiplier;

    public int GetImageDownloadOrErrorCount() => imageDownloadOrErrorCount;

    public WaterfallBadgeCfg[]? GetWaterfallBadgeConfigs() => waterfallBadgeCfgs;

    public bool HasAnAssetBundle() => assetBundleName != "";

    public string AssetBundleName() => assetBundleName;

    public string GetOfferId() => specialOfferGroupId;

    public int CompareTo(AnnouncementCfg? other) => string.CompareOrdinal(id, other?.id);

    public override string ToString() => $"[AnnouncementCfg: id={id}, title={title}]";
}
