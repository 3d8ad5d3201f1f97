/// <summary>
/// Decides which club action a profile offers and shows the button for it. UpdateClubButtons hides
/// the button, resolves the player through WithPlayer, and ToggleClubButtons fetches both clubs
/// before Choose compares them and Show stores and displays the result. A player without a club
/// facing a member of a non-public one gets Request, or None while an earlier request is pending.
/// Since the lookups answer through callbacks, the view is checked for being active before they
/// touch it. The stored buttonState is what a later press acts on.
/// </summary>
public enum PlayerProfileClubButtonState
{
    None = 0,
    Invite = 1,
    Join = 2,
    Request = 3,
    Recommend = 4,
}

/// <summary>The club button of a profile: it invites into one's own club, asks to be taken into the other's, or recommends.</summary>
public partial class PlayerProfileClubButtonController(IPlayerProfileClubButtonView view, IGenericDialogManager dialogManager, IFacebookService facebook)
{
    /// <summary>
    /// None is left out on purpose: Show hides the button for a state without a label, so a new
    /// state needs an entry here to be visible.
    /// </summary>
    private static readonly Dictionary<PlayerProfileClubButtonState, string> Labels = new()
    {
        [PlayerProfileClubButtonState.Invite] = "profile_invite",
        [PlayerProfileClubButtonState.Join] = "profile_join",
        [PlayerProfileClubButtonState.Request] = "profile_request",
        [PlayerProfileClubButtonState.Recommend] = "profile_recommend",
    };

    /// <summary>
    /// Written by Show alone, so that the label on screen and the action behind it can't drift
    /// apart.
    /// </summary>
    private PlayerProfileClubButtonState buttonState;

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    /// <summary>What two players can do together, by the clubs that they have.</summary>
    public static PlayerProfileClubButtonState Choose(string userId, ClubModel? own, ClubModel? theirs) => (own, theirs) switch
    {
        ({ }, { }) when own.clubId == theirs.clubId => PlayerProfileClubButtonState.None,
        ({ }, _) => own.ownerId == userId || IsPublic(own) ? PlayerProfileClubButtonState.Invite : PlayerProfileClubButtonState.Recommend,
        (null, { }) when ClubsCachedDataCenter.Inst.IsThinkingAboutRequest(theirs.clubId) => PlayerProfileClubButtonState.None,
        (null, { }) => IsPublic(theirs) ? PlayerProfileClubButtonState.Join : PlayerProfileClubButtonState.Request,
        _ => PlayerProfileClubButtonState.None,
    };

    public void DisableClubButton() => Show(PlayerProfileClubButtonState.None);

    public void UpdateClubButtons(PlayerData playerData, PlayerProfileShowCfg? profileShowCfg)
    {
        // Hiding first keeps the previous player's action from being pressed during the lookups,
        // and leaves the button hidden on every early exit.
        DisableClubButton();
        var (userId, fbId) = (profileShowCfg?.userId, profileShowCfg?.fbId);
        // The check for an empty fbId keeps two players without a Facebook id from being taken for
        // the same one.
        if (userId == playerData.userId || !string.IsNullOrEmpty(fbId) && fbId == playerData.facebookId)
            return;
        WithPlayer(userId, fbId, id => ToggleClubButtons(id, playerData.userId ?? ""));
    }

    /// <summary>Of whom nobody can say now which club he has may have one.</summary>
    private static bool IsTold(ClubsOperationError? error) => error == null || error.code == ZOZNetworkError.NOT_FOUND;

    /// <summary>
    /// The comparison is exact and case-sensitive; any other membership value counts as closed.
    /// </summary>
    private static bool IsPublic(ClubModel club) => club.membership == "public";

    private void Show(PlayerProfileClubButtonState state)
    {
        buttonState = state;
        if (Labels.TryGetValue(state, out var label))
            view.ShowClubButton(Text.Inst.TranslateIfContains(label));
        else
            view.HideClubButton();
    }

    /// <summary>Who is known by the social network alone has to be found first.</summary>
    private void WithPlayer(string? userId, string? fbId, Action<string> action, Action? notFound = null)
    {
        // A known id runs the action within this call, without asking whether the view is active;
        // the lookup below does ask.
        if (userId != null)
            action(userId);
        else
            ProfilePageData.GetPlayerModelByFbID([fbId ?? ""], players =>
            {
                // If the profile was closed in the meantime, neither action nor notFound runs.
                if (!view.ViewStillActive())
                    return;
                // The first record counts, and it must have a uuid; an empty or null list goes to
                // notFound.
                if (players is [{ uuid: { } id }, ..])
                    action(id);
                else
                    notFound?.Invoke();
            });
    }

    /// <summary>
    /// The current player's club is fetched first and the target's inside its callback, because
    /// Choose needs both. Each reply checks the view anew.
    /// </summary>
    private void ToggleClubButtons(string target, string current) => Clubs.GetClubByUserId(current, (own, ownError) =>
    {
        if (view.ViewStillActive())
            Clubs.GetClubByUserId(target, (theirs, error) =>
            {
                if (!view.ViewStillActive())
                    return;
                // Set up even when a club lookup failed. The club button is stricter: an error
                // other than NOT_FOUND on either side leaves it hidden.
                view.InitFriendCenterButton();
                if (IsTold(ownError) && IsTold(error))
                    Show(Choose(current, own, theirs));
            }, true);
    }, true);
}
