public interface IAnnouncementCfg
{
    string TimerEndDate { get; }
}

/// <summary>One announcement: its texts, pictures and buttons.</summary>
[NotBuilt]
public partial class AnnouncementCfg : IAnnouncementCfg
{
    public string id = "";
    public string btnCommand = "";
    public string title = "";
    public string content = "";
    public string callForActionText = "";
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
    public string bgImgUrlV2 = "";
    public string bgImgUrl_French = "";
    public string bgImgUrl_Italian = "";
    public string bgImgUrl_German = "";
    public string bgImgUrl_Spanish = "";
    public string themeId = "";
    public string wheelConfigId = "";
    public string storeType = "";
    public string specialOfferGroupId = "";
    public string rewardId = "";
    public int alohaPoints;
    public string bundleName = "";
    public bool isRedBannerOff;
    public bool isTimerBackgroundOff;
    public bool setManualTimerPos;
    public float rewardMultiplier;
    public string assetBundleName = "";
    public string templateId = "";
    public string templateIdV2 = "";
    public string postInitCode = "";
    public int imageDownloadCount;
    public int imageDownloadOrErrorCount;

    public string TimerEndDate => timerEndDate;
}

[GameService]
public interface IAnnouncementCfgCollection
{
    IAnnouncementCfg? GetAnnouncementById(string id);
}
