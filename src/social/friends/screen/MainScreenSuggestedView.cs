/*
 * Shows suggested people page by page, and offers a club instead when there is nobody to show and
 * the player may join one. Opening the page or pressing the button starts DoRefresh, which clears
 * the rows, fetches if no suggestions are held, and adds the next page.
 * ShowContentEmptyStateIfShould then settles the notice, the loading icon and the button's label.
 * The label and the press both go by NeedsClub, which reads the notice's visibility, so that must
 * be set first.
 */
using System.Collections;

/// <summary>People whom the player may like to know, a page at a time.</summary>
public class MainScreenSuggestedView : Component
{
    /// <summary>
    /// Gives a removed row time to go before the remaining rows are counted.
    /// </summary>
    private const float SecondsAfterLeaving = 1.25f;
    private const float ShortWait = 0.2f;

    public RectTransform? SuggestedFriendsContent;
    public GameObject? SuggestedFriendsRefreshButton;
    public GameObject? NameChangePrefab;
    public GameObject? FriendEntryPrefab;
    public GameObject? LoadingIcon;
    public GameObject? NoResults;

    /// <summary>Says where the button leads.</summary>
    public Label? RefreshLabel;

    private readonly SuggestedFriends _suggestions = new();
    /// <summary>
    /// True while DoRefresh runs; further requests are dropped meanwhile, so two runs can't fill
    /// the list together.
    /// </summary>
    private bool refreshing;

    private static IFriendCenterFeatureConfig Config => FriendCenterFeatureConfig.Inst!;

    /// <summary>Who is in no club has nobody to leaf through, and joins one first.</summary>
    private bool NeedsClub => NoResults!.ActiveSelf && ClubsCachedDataCenter.Inst.MyClub == null && ClubHudButtonController.CheckClubLevelLimit();

    /// <summary>Wired to the button that brings other people.</summary>
    public void OnRefreshClicked()
    {
        if (!NeedsClub)
        {
            Refresh();
            return;
        }
        // The friend centre is told to close before the club button is pressed in the player's
        // stead.
        GetComponentInParent<FriendCenterMainViewBase>(true)!.CloseView();
        ClubHudButtonController.Inst.OrNull()?.OnClicked();
    }

    public void RemoveSuggestedFriendEntry(string playerId)
    {
        // Dropped from the held suggestions too, not just from the screen.
        _suggestions.Remove(playerId);
        ShowContentEmptyStateIfShould(SecondsAfterLeaving);
    }

    /// <summary>After the delay, for rows that are just leaving.</summary>
    public void ShowContentEmptyStateIfShould(float delay) => UpdateMgr.Inst.DelayedCall(delay, () =>
    {
        if (!this.Exists())
            return;
        // Only rows of people count; the row that offers a name change doesn't hide the notice.
        // NeedsClub in the label below depends on this result.
        NoResults!.SetActive(SuggestedFriendsContent!.GameObject.GetComponentsInChildren<SuggestedFriendshipEntryView>().Length == 0);
        LoadingIcon!.SetActive(false);
        SuggestedFriendsRefreshButton!.SetActive(true);
        RefreshLabel!.Text = Text.Inst.TranslateIfContains(NeedsClub ? "club_entry_banner_title" : "fc_more");
    });

    protected override void OnEnabled()
    {
        Refresh();
        Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendMainUiShowEvent(FriendCenterAnalytics.MAIN_UI_FRIENDS_SECTION, FriendCenterAnalytics.MAIN_UI_SUGGESTED_TAB);
    }

    protected override void OnDisabled()
    {
        // Opening the page again starts from the beginning of the suggestions.
        _suggestions.BeginAgain();
        LoadingIcon.OrNull()?.SetActive(false);
    }

    private void Refresh()
    {
        if (!refreshing)
            UpdateMgr.Inst.StartSequence(DoRefresh());
    }

    private IEnumerator DoRefresh()
    {
        refreshing = true;
        // Resets the flag when the sequence ends, by the early exit too; otherwise no later
        // refresh could start.
        yield return new RunAfterCurrentCoroutine(_ => refreshing = false);
        for (var i = SuggestedFriendsContent!.ChildCount - 1; i >= 0; i--)
            Destroy(SuggestedFriendsContent.GetChild(i).GameObject);
        LoadingIcon!.SetActive(true);
        NoResults!.SetActive(false);
        // Held suggestions need no request, only a short pause with the loading icon.
        if (_suggestions.IsEmpty)
            yield return _suggestions.Fetch(Config.InactiveDaysThreshold());
        else
            yield return ShortWait;
        // The sequence isn't tied to this page, which may be destroyed during the wait.
        if (!this.Exists())
            yield break;
        // Players who still have a guest name get the offer to change it above the people.
        if (ProfilePageData.IsGuestName(PlayerData.GetPlayerData().playerName))
            Instantiate(NameChangePrefab!, SuggestedFriendsContent).GetComponent<SuggestedNameChangeEntryView>()!.Init(this);
        foreach (var profile in _suggestions.NextPage(Config.GetNumSuggestedFriendsPerPage()))
            Instantiate(FriendEntryPrefab!, SuggestedFriendsContent).GetComponent<SuggestedFriendshipEntryView>()!.Init(profile, this);
        ShowContentEmptyStateIfShould(0);
    }
}
