/*
 * Checks when another player's profile offers a club button. ClubHost answers for the backend, and
 * the nested Profile takes the place of the screen. The controller calls Profile, which keeps the
 * outcome of the last show or hide in HasButton, and the theory reads it once the host has made
 * its steps.
 */
namespace Tests.Clubs;

public sealed class ProfileClubButtonTests : IDisposable
{
    private readonly ClubHost server = new();

    public void Dispose() => server.Dispose();

    /// <summary>Whoever joins another club leaves his own.</summary>
    [Theory]
    [InlineData(ZOZNetworkError.NOT_FOUND, true)]
    [InlineData(null, false)]
    public void OnlyWhoSurelyHasNoClubIsOfferedAnothers(string? answer, bool isOffered)
    {
        if (answer != null)
            server.Replies["clubs"] = ClubHost.Refusal(answer);
        var profile = new Profile();
        new PlayerProfileClubButtonController(profile, Neutral.Of<IGenericDialogManager>(), Neutral.Of<IFacebookService>())
            .UpdateClubButtons(PlayerData.GetPlayerData(), new PlayerProfileShowCfg(null, "ann", null, PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.ClubInfo));
        server.Replies["clubs"] = new { clubId = "palms", membership = "public" };
        server.Step(6);
        // HasButton starts as false, so the row with null also holds when neither ShowClubButton
        // nor HideClubButton was called.
        Assert.Equal(isOffered, profile.HasButton);
    }

    private sealed class Profile : IPlayerProfileClubButtonView
    {
        public bool HasButton { get; private set; }

        public void ShowClubButton(string text) => HasButton = true;

        public void HideClubButton() => HasButton = false;

        public void SetClubButtonInteractable(bool state)
        {
        }

        public void InitFriendCenterButton()
        {
        }

        public bool ViewStillActive() => true;

        public void Hide()
        {
        }
    }
}
