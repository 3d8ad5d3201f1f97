/*
 * Opens and runs the friend referral screen. The spawner checks the feature flag, waits for the
 * view, notes the state to return to and the close callback, and then calls Show. While shown, the
 * view plays its own music and listens to the back button; on hiding it undoes both and returns to
 * the noted state. Sharing makes a link, copies the message and tells the server.
 */
using System.Collections;

public interface IFriendReferralMainViewSpawner
{
    /// <summary>The run ends when the screen has gone; null where nobody is brought.</summary>
    CoroutineHandle? ShowFriendReferralMainView(GameStateMachine.State fromState, Action? onViewClosed);
}

public sealed class FriendReferralMainViewSpawner(IFriendReferralConfigWrapper configWrapper, IUpdateMgrService updateMgr) : IFriendReferralMainViewSpawner
{
    private const float Patience = 20;

    /// <summary>
    /// Static, so that the view can read it on hiding without knowing the spawner. Each opening
    /// overwrites it.
    /// </summary>
    private static GameStateMachine.State fromState = GameStateMachine.State.Island;

    public static GameStateMachine.State GetFromState() => fromState;

    public CoroutineHandle? ShowFriendReferralMainView(GameStateMachine.State fromState, Action? onViewClosed)
    {
        // With the feature off, nothing is started and onViewClosed is never called.
        return configWrapper.IsFeatureFlagEnabled() ? updateMgr.StartCoroutine(DoShow()) : null;

        IEnumerator DoShow()
        {
            yield return Sole<FriendReferralMainView>.DoUse(view =>
            {
                // Set before Show, so the view has its way back from the start. The parameter
                // hides the field of the same name, hence the class name in front.
                FriendReferralMainViewSpawner.fromState = fromState;
                view.OnViewClosed = onViewClosed;
                view.Show(null);
            }, Patience);
        }
    }
}

/// <summary>Shares the player's link, and shows what newcomers have brought him.</summary>
[CanUnloadPrefabInstance]
public class FriendReferralMainView : AwaitedScreenView
{
    private const string FRIEND_REFERRAL_MAIN_VIEW_MUSIC_KEY = "Music_happyDays";
    private const string BACK_EVENT_CONTEXT = "friend_referral_main";
    private const float MusicFade = 1.2f;

    private BackButtonGuard? backButton;
    /// <summary>
    /// What played before this screen, to be played again when it hides.
    /// </summary>
    private string? prevMusicKey;

    [NotStored]
    public Action? OnViewClosed;

    protected override GameStateMachine.State GameState => GameStateMachine.State.FriendReferralMain;

    private static IFriendReferralManager Manager => Locator.Inst.GetRequiredService<IFriendReferralManager>();

    private static IFriendReferralAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendReferralAnalytics>();

    private static FriendReferralUserInviteService? Links => Sole<FriendReferralUserInviteService>.Inst;

    public static void LoadAndCall(Action<FriendReferralMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<FriendReferralMainView>.Use(action, callOnFailure, activityIndicator);

    public override void Show(Action? finishedShowingCallback)
    {
        // The answer may come at once or after the view has gone. The guide is marked as viewed as
        // soon as it is asked for, not when the player has finished it.
        Manager.GetIsFtueViewed(isViewed =>
        {
            if (isViewed || !this.Exists())
                return;
            ShowThreePanelFtue();
            Manager.SetFtueViewed();
        });
        base.Show(finishedShowingCallback);
    }

    public void CloseView()
    {
        OnViewClosed?.Invoke();
        // Cleared after the call, so closing twice runs it only once.
        OnViewClosed = null;
        Analytics.SendExitButtonClicked();
        Hide();
    }

    /// <summary>Wired to the button with the question mark.</summary>
    public void OnInfoButtonClicked()
    {
        Analytics.SendInfoButtonClicked();
        ShowThreePanelFtue();
    }

    /// <summary>Wired to the button that shares. A desktop has no share sheet, so the message goes to the clipboard.</summary>
    public void OnShareButtonClicked()
    {
        if (Links is not { } links)
            return;
        links.GenerateUserInviteLink(FriendReferralUserInviteService.Parameters(PlayerData.GetPlayerData()));
        // Counts the click, whether or not a link came out of it.
        Analytics.SendShareClicked();
        // Without a link nothing is copied, and the server isn't told of a share.
        if (!links.IsUserInviteLinkGenerationSuccessful())
            return;
        var key = Locator.Inst.GetRequiredService<IFriendReferralConfigWrapper>().GetNativeShareMessageKey();
        // The link takes the place of {0} in the translated message.
        Host.Current!.Window.Clipboard = Text.Inst.TranslateIfContains(key, [links.GetLastGeneratedUserInviteLink()]);
        Locator.Inst.GetRequiredService<IFriendReferralNetworkService>().TellShared();
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("friendReferral_copied_title", "friendReferral_copied_body");
    }

    protected override void OnCreated()
    {
        // If the claim fails, none of the setup below happens, so backButton stays null.
        if (!Sole<FriendReferralMainView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        backButton = new BackButtonGuard(HardwareEventUtils, BACK_EVENT_CONTEXT);
        ExitClicked += CloseView;
        Manager.UpdateSelfData(() =>
        {
            // What the game knew before may be old, or nothing.
            if (this.Exists())
                Services.Of<IFriendReferralProgressionController>().InitializeRewardItemViews();
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // May be null here, if the claim failed in OnCreated.
        backButton?.Release();
        Sole<FriendReferralMainView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        backButton!.Listen(LeaveByBackButton);
        // Must be read before PlayMusic, or it would name this screen's own music.
        prevMusicKey = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlayMusic(FRIEND_REFERRAL_MAIN_VIEW_MUSIC_KEY, MusicFade);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        backButton!.StopListening();
        // The way back is read only now, from what the spawner noted at the last opening.
        Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(GameState, FriendReferralMainViewSpawner.GetFromState(), null);
        Jukebox.InstNoCreate?.PlayMusic(prevMusicKey, MusicFade);
    }

    /// <summary>
    /// Used both for the first visit and for the info button, which shows the guide however often
    /// it was seen.
    /// </summary>
    private static void ShowThreePanelFtue() =>
        BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_FRIEND_REFERRAL, false, null), true, true);
}
