using static ClubCompetitionStatus;

/// <summary>The way to the clubs' digging, beside Moku with his shovel. It calls for whoever could do something there.</summary>
public class ClubCompetitionHudIconView : Component
{
    public GameObject? iconObj;
    public GameObject? rewardReadyGrp;
    public GameObject? badge;
    public ClubCompetitionHudBubbleView? infoBubble;

    private IClubCompetitionUIManager competition = null!;
    private bool wasInvited;

    /// <summary>Wired to the icon.</summary>
    public void OnClickClubCompetitionHud() => ClubCompetitionLobbyView.Open();

    protected override void OnEnabled()
    {
        wasInvited = false;
        competition = Services.Of<IClubCompetitionUIManager>();
        competition.OnClubCompetitionUpdated += RefreshState;
        RefreshState();
        competition.RefreshData();
    }

    protected override void OnDisabled() => competition.OnClubCompetitionUpdated -= RefreshState;

    private void RefreshState()
    {
        var isShown = competition.PlayerIsInAClub() && Services.Of<IClubCompetition_CfgDB_Wrapper>().FeatureEnabled()
            && (competition.CurrentClubCompetitionStatus() is QUALIFICATION or ACTIVE || competition.MemberQualifiedForCurrentEvent());
        iconObj!.SetActive(isShown);
        rewardReadyGrp!.SetActive(competition.IsRewardReady());
        badge!.SetActive(competition.HasActionAvailable());
        if (!isShown || wasInvited || !competition.IsInvited())
            return;
        wasInvited = true;
        var guide = Services.Of<IClubFtueManager>();
        if (!guide.CanTriggerConditionalFtue() || !guide.TryTriggerConditionalFtueOfType(ClubConditionalFtueV3Type.CLUB_CC_CR_QUALIFICATION))
            infoBubble!.ShowInfoBubble();
    }
}
