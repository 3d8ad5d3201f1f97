/*
 * Opens and closes a popup that lists the activities of the player's club beside the ranks of all
 * clubs. Opening empties the list, makes one line from the prefab for each activity, starts a
 * short scroll to the end, listens to the back button and plays the opening animation. Closing
 * stops the listening, plays the closing animation and empties both lists, so nothing is carried
 * over to the next opening.
 */
using System.Collections;

/// <summary>The whole log of the player's club, beside the places of all clubs.</summary>
public class ClubRaceActivityPopupView : Component
{
    private const string Context = "ClubRaceActivity", Show = "race_activities_show", Stay = "race_activities_show_idle", Close = "race_activities_close";
    private const float SecondsBeforeScroll = 0.25f, SecondsOfScroll = 0.1f;

    public ClubRaceClubRankView? rankView;
    public Label? clubNameText;
    public Animator? animator;
    public GameObject? activityPrefab;
    public ScrollView? scrollRect;

    /// <summary>
    /// Made at the first opening and used again at later ones. Each opening starts the listening,
    /// OnClickClose stops it, and destruction releases the guard.
    /// </summary>
    private BackButtonGuard? backButton;

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <summary>Wired to the log in the corner.</summary>
    public void OnClickOpen()
    {
        var club = Race.GetMyClub();
        // Done even when there is no club, so lines from an earlier opening neither remain nor
        // double. The popup then opens with an empty name.
        ClearActivities();
        if (club != null)
        {
            CreateActivities(club.clubName, club.recentActivities);
            rankView!.SetClubRanks(Race.GetAllClubs(), club.clubId);
        }
        clubNameText!.Text = club?.clubName ?? "";
        Services.Of<IClubRaceAnalytics>().ShowActivityPopup(Race.GetClubRace()?.eventId ?? "");
        (backButton ??= new BackButtonGuard(Services.Of<IHardwareEventUtils>(), Context)).Listen(OnClickClose);
        Play(Show);
    }

    /// <summary>Wired to the close button.</summary>
    public void OnClickClose()
    {
        backButton?.StopListening();
        Hide();
    }

    public void Hide()
    {
        Play(Close);
        ClearActivities();
        rankView!.ClearClubRanks();
    }

    public void HideIfOpen()
    {
        // Both the opening animation and the rest after it count as open. While the closing one
        // plays neither matches, so a second call doesn't close again.
        if (AnimatorHelper.IsAnimationStatePlaying(animator, Show) || AnimatorHelper.IsAnimationStatePlaying(animator, Stay))
            OnClickClose();
    }

    protected override void OnDestroyed() => backButton?.Release();

    private void CreateActivities(string clubName, List<ClubRaceActivity> activities)
    {
        foreach (var one in activities)
            Instantiate(activityPrefab!, scrollRect!.Content!).GetComponent<ClubRaceActivityListItemView>()!.Setup(clubName, one);
        UpdateMgr.Inst.StartSequence(GameObject, DoScrollToEnd());
    }

    /// <summary>The latest stand at the end.</summary>
    private IEnumerator DoScrollToEnd()
    {
        yield return SecondsBeforeScroll;
        // Read after the wait, so the scroll sets out from where the list stands once the new
        // lines are in it.
        var start = scrollRect!.VerticalNormalizedPosition;
        for (var elapsed = 0f; elapsed < SecondsOfScroll; elapsed += Clock.Delta)
        {
            // Position 0 is the end of the list. At 0.05 of the 0.1 seconds the easing is given
            // 0.5.
            scrollRect.VerticalNormalizedPosition = MathUtil.Lerp(start, 0, MathUtil.EaseInOut(elapsed / SecondsOfScroll));
            yield return null;
        }
        // The loop ends as soon as the time is up, without drawing the full ratio of 1, so the
        // last step is set here.
        scrollRect.VerticalNormalizedPosition = 0;
    }

    private void ClearActivities() => scrollRect!.Content.DestroyChildren();

    private void Play(string state) => AnimatorHelper.PlayAnimation(animator, state, normalizedTime: 0, waitToEnableAnimator: true);
}
