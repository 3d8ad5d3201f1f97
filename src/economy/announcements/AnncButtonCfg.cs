/// <summary>A button of announcements: it buys, runs a command or gives.</summary>
public partial class AnncButtonCfg
{
    public string buttonId = "";
    public string btnActionText = "";

    /// <summary>One of <see cref="AnnouncementPanel.ButtonColorNames"/>; green without one.</summary>
    public string btnColor = "";
    public string btnImageUrl = "";
    public string specialOfferGroupId = "";
    public string rewardId = "";
    public string bundleName = "";

    /// <summary>"&lt;param&gt;" in it stands for what the announcement says.</summary>
    public string btnActionCommand = "";
    public int alohaPoints;

    public AnncButtonCfg Clone() => (AnncButtonCfg)MemberwiseClone();
}

public partial class AnnouncementButtonsCfgCollection : DataAsset
{
    public AnncButtonCfg[] anncButtonCfgs = [];

    public static AnnouncementButtonsCfgCollection Inst => LorvaneGlobals.Inst?.anncButtonsCfg ?? new();

    public AnncButtonCfg? GetAnncButtonCfgFromButtonId(string buttonId) =>
        Array.Find(anncButtonCfgs, button => button.buttonId != "" && button.buttonId == buttonId);
}
