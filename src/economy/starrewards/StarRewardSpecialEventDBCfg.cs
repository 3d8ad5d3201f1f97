[NotBuilt]
public partial class StarRewardSpecialEventDBCfg : DataAsset
{
    public string eventId = "";
    public string benefitId = "";
    public string eventEndDate = "";
    public string eventCenterCardUrl = "";
    public string eventCenterCardUrlV2 = "";

    public static StarRewardSpecialEventDBCfg? Inst => LorvaneGlobals.Inst?.starRewardSpecialEventDBCfg;
}
