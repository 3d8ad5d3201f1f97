/// <summary>
/// Shows the referral gifts and passes the player's click to the controller, which answers through
/// IFriendReferralProgressionView. On creation the view hides its button, registers itself, and has
/// the items filled and the button decided. After that it keeps asking the server and redraws when
/// the number of newcomers has changed. Each gift is drawn by a FriendReferralRewardItemView from a
/// picture, an amount and a status.
/// </summary>
public interface IFriendReferralProgressionView
{
    FriendReferralRewardItemView[] RewardItemViews { get; }

    void SetCollectButtonVisibility(bool isVisible);

    void UpdateMeter(Action? callback);

    void ResetRewardTrackMeter(Action? callback);
}

/// <summary>The row of gifts, the meter along it, and the button that takes the next one.</summary>
public class FriendReferralProgressionView : Component, IFriendReferralProgressionView
{
    public BetterButton? collectBtn;
    public FriendReferralRewardMeterView? friendReferralRewardMeterView;
    public FriendReferralRewardItemView[] rewardItemViews = [];

    public FriendReferralRewardItemView[] RewardItemViews => rewardItemViews;

    private static IFriendReferralProgressionController Controller => Locator.Inst.GetRequiredService<IFriendReferralProgressionController>();

    private static IFriendReferralManager Manager => Locator.Inst.GetRequiredService<IFriendReferralManager>();

    private static int? Newcomers => Manager.GetCachedSelfData()?.totalReferred;

    /// <summary>Wired to the button.</summary>
    public void OnCollectClicked() => Controller.OnCollectButtonClicked();

    public void SetCollectButtonVisibility(bool isVisible) => collectBtn.OrNull()?.GameObject.SetActive(isVisible);

    /// <summary>
    /// Without a meter nothing happens, and the callback doesn't come either.
    /// </summary>
    public void UpdateMeter(Action? callback) => friendReferralRewardMeterView.OrNull()?.UpdateRewardMeter(callback);

    public void ResetRewardTrackMeter(Action? callback) => friendReferralRewardMeterView.OrNull()?.PlayResetMeter(callback);

    protected override void OnCreated()
    {
        // Stays hidden until the server reports a waiting gift, since the request below may take a
        // while.
        SetCollectButtonVisibility(false);
        // Must come before the filling, since the controller fills the items of the registered
        // view.
        Controller.RegisterView(this);
        Controller.InitializeRewardItemViews();
        Controller.RefreshCollectButtonVisibility();
    }

    /// <summary>Somebody may come by the link while the player looks.</summary>
    protected override void OnFirstStep() => this.Follow(Following.Minute, () =>
    {
        // Kept from before the request, as the cache is already replaced when the callback runs.
        // No data yet is null, so the first answer counts as a change.
        var known = Newcomers;
        Manager.UpdateSelfData(() =>
        {
            if (!this.Exists() || Newcomers == known)
                return;
            Controller.InitializeRewardItemViews();
            Controller.RefreshCollectButtonVisibility();
            UpdateMeter(null);
        });
    });
}

public class FriendReferralRewardItemView : Component
{
    public Image? rewardImg;
    public Label? rewardQuantityText;
    public GameObject? checkMarkGO;
    public GameObject? rewardFxGO;

    public void InitializeRewardItem(Sprite? rewardSprite, int rewardQuantity, ClaimStatus status)
    {
        rewardImg!.Sprite = rewardSprite;
        rewardQuantityText!.Text = $"x{rewardQuantity}";
        SetClaimStatus(status);
    }

    public void SetClaimStatus(ClaimStatus status)
    {
        // Both are set each time, so an item can go from any status to any other; Unclaimed
        // switches both off.
        checkMarkGO!.SetActive(status == ClaimStatus.Claimed);
        rewardFxGO!.SetActive(status == ClaimStatus.ReadyToClaim);
    }

    public enum ClaimStatus
    {
        Unclaimed = 0,
        ReadyToClaim = 1,
        Claimed = 2,
    }
}
