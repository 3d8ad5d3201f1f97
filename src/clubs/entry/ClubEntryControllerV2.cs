/// <summary>The way in as it is: some clubs at a time on their banners, and what clubs are.</summary>
public partial class ClubEntryControllerV2 : ClubEntryScreen
{
    public GameObject? recommendedClubsRefreshGO;
    public GameObject? recommendedClubsContentPanelGO;
    public GameObject? recommendedClubListItem_EntryOnly_Prefab;
    public GameObject? noClubRecommendationsGO;

    /// <summary>By place.</summary>
    public Color[] bannerColors = [];

    /// <summary>So many clubs are seen at once.</summary>
    public int clubEntryRecommendationsLimit = 3;

    private bool allowClubInfoClick = true;

    protected override string Version => "V2";

    /// <summary>Wired to the button for other clubs.</summary>
    public void RecommendedClubsRefreshClicked()
    {
        Report("refresh_list_clicked");
        LoadClubRecommendationContent(true);
    }

    /// <summary>Wired to the question what clubs are.</summary>
    public void ShowMeClicked()
    {
        Report("show_me_clicked");
        BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_CLUBS, false, null), true, true);
    }

    protected override void LoadClubs()
    {
        allowClubInfoClick = true;
        LoadClubRecommendationContent(false);
    }

    private void ClubInfoButtonClicked(ClubModel curClub, ClubPerksModel? curPerk, int curRank, string context)
    {
        if (!allowClubInfoClick || curClub.clubId == ClubsCachedDataCenter.Inst.MyClubId)
            return;
        ClubInfoUIController.LoadAndCall(info =>
        {
            if (!info.Exists())
                return;
            allowClubInfoClick = false;
            (info.m_Club, info.m_Perk, info.m_Rank) = (curClub, curPerk, curRank);
            info.infoCfg = new ClubInfoUIController.ShowCfg
            {
                source = context, waitHideCallback = () => allowClubInfoClick = true,
            };
            info.WaitShow();
        }, false, true);
    }
}
