using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

/// <summary>What all people on the beach have: a surfboard, a face, a name, and when they were here last.</summary>
public class BasicFriendshipEntryView : Component
{
    /// <summary>One for each kind of row; the row's own one shows.</summary>
    public GameObject[] ButtonGroups = [];
    public UserPortraitUIController? Portrait;
    public Label? PlayerDisplayNameText;
    public Label? PlayerStatusText;
    public GameObject? NewBadge;
    public Image? Board;
    public Sprite[] BoardSprites = [];

    private IFriendCenterProfileModel? _profile;

    public void Init(IFriendCenterProfileModel profile, GameObject? buttonGroupToShow)
    {
        _profile = profile;
        foreach (var group in ButtonGroups)
            group.SetActive(group == buttonGroupToShow);
        Board!.Sprite = BoardSprites[Transform.SiblingIndex % BoardSprites.Length];
        PlayerDisplayNameText!.Text = profile.GetName();
        // Of somebody who has only just been met it isn't known yet.
        PlayerStatusText!.Text = profile.GetLastUpdate() == DateTime.UnixEpoch ? ""
            : Locator.Inst.GetRequiredService<IPlayerIdleTextFormatter>().GetTextForIdleTime(profile.GetLastUpdate());
        FriendPortrait.Show(Portrait, profile);
    }

    /// <summary>What changed since the player last looked is new.</summary>
    public void CheckToShowNewBadge(DateTime friendshipDate, DateTime lastLook) => NewBadge!.SetActive(lastLook <= friendshipDate);

    /// <summary>Wired to the face.</summary>
    public void OnPortraitClicked() => _profile?.ShowVexoProfile();
}

/// <summary>One kind of people on the beach, with what can be done about them.</summary>
public abstract class BaseFriendshipEntryView : LeavingView
{
    public BasicFriendshipEntryView? BaseView;
    public GameObject? ButtonGroupToShow;

    [OptionalReference]
    public BetterButton? MainEntryButton;

    protected static IFriendCenterAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendCenterAnalytics>();

    protected static IFriendCenterProfilesService Profiles => Locator.Inst.GetRequiredService<IFriendCenterProfilesService>();

    protected static void Alert(string title, string body) => Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(title, body);

    /// <summary>The player is told what the server didn't hear of.</summary>
    public static void Change(FriendshipChange change, string playerId, Action? changed = null) => new ChangeFriendshipRequest().SendRequest(change, playerId, success =>
    {
        if (success)
            changed?.Invoke();
        else
            Alert("error", "fc_change_failed");
    });

    protected void InitBasicView(IFriendCenterProfileModel profile, bool isButton = false)
    {
        BaseView!.Init(profile, ButtonGroupToShow);
        MainEntryButton.OrNull()?.Interactable = isButton;
    }
}
