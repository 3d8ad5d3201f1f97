/// <summary>Explains the race: how to qualify, or what to do at sea.</summary>
public class ClubRaceInfoView : Component
{
    private const string Context = "ClubRaceInfo";

    public Label? titleTxt;
    public GameObject? combinedInfoGrp;
    public GameObject? raceActiveInfoGrp;
    public GameObject? qualificationInfoGrp;
    public Animator? animator;

    private BackButtonGuard? backButton;
    /// <summary>
    /// Changes with the click, not with the end of the animation; HideIfOpen goes by the animator
    /// instead.
    /// </summary>
    private bool isShowing;

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    public bool IsInfoViewOpen() => isShowing;

    /// <summary>Wired to the screen's button with the "i".</summary>
    public void OnClickOpen()
    {
        AnimatorHelper.PlayAnimation(animator, "Show", waitToEnableAnimator: true);
        (backButton ??= new BackButtonGuard(Services.Of<IHardwareEventUtils>(), Context)).Listen(OnClickHide);
        // Before V1.1 one panel explains everything. After it, an active race with a qualified
        // club gets the panel for the sea, while an active race whose club has failed to qualify
        // still gets the one on qualification.
        var group = !Race.IsV1_1Enabled() ? combinedInfoGrp
            : Race.GetClubRaceState() == ClubRaceState.ACTIVE && Race.GetClubRaceClubState() == ClubRaceClubState.QUALIFIED ? raceActiveInfoGrp
            : qualificationInfoGrp;
        // The two other panels are switched off in the same pass, since the race may have moved on
        // since the last opening and left another one active.
        foreach (var one in new[] { combinedInfoGrp, raceActiveInfoGrp, qualificationInfoGrp })
            one!.SetActive(one == group);
        titleTxt!.Text = Text.Inst.TranslateIfContains(group == qualificationInfoGrp ? "cr_info_header_qualification" : "cr_info_header");
        Services.Of<IClubRaceAnalytics>().ShowMoreInfo(Race.GetClubRace()?.eventId ?? "", $"{Race.GetClubRaceState()}");
        isShowing = true;
    }

    /// <summary>Wired to the panel's close button.</summary>
    public void OnClickHide()
    {
        AnimatorHelper.PlayAnimation(animator, "Hide", waitToEnableAnimator: true);
        // The guard is made at the first opening and used again afterwards, so it is null if the
        // panel has never been opened.
        backButton?.StopListening();
        isShowing = false;
    }

    public void HideIfOpen()
    {
        // Both the opening animation and the resting state after it count as open. In other states
        // the call does nothing, so callers needn't ask first.
        if (AnimatorHelper.IsAnimationStatePlaying(animator, "Show") || AnimatorHelper.IsAnimationStatePlaying(animator, "Idle"))
            OnClickHide();
    }

    protected override void OnDestroyed() => backButton?.Release();
}
