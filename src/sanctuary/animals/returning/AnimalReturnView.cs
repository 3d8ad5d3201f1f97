/// <summary>
/// Presents the farewell screen: first the released animal, then the rewards it leaves, then the
/// progress of the habitat's level. OnCreated claims the single instance, makes the controller and
/// registers with it, and has to run before Init. The buttons call the controller, which answers
/// through the setters, the group toggles and the animation methods; AnimateRewardScreen and
/// SetLevelProgressWithAnim report their end back to it through callbacks. The new coins are held
/// back from Init until CountGifts.
/// </summary>
public interface IAnimalReturnView : IFullScreenView
{
    GameObject? CreateAndGetRewardView(IRewardItem reward);

    void SetLevelProgress(int level, float progress);

    void SetXpBadgeText(string text);

    void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done);

    void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab);

    void SetAnimalRarity(string text);

    void SetAnimalName(string text);

    void ToggleExitButtonVisibility(bool isVisible);

    void ToggleShowRewardButtonGroupVisibility(bool isVisible);

    void ToggleReturnDecoGroupVisibility(bool isVisible);

    void ToggleReturnRewardsGroupVisibility(bool isVisible);

    void AnimateRewardScreen(List<GameObject> rewardObjects);

    Engine.Curve XpBadgeParticlesAnimationCurve { get; }

    AnimalHabitatLevelMeterView HabitatLevelMeter { get; }

    Transform XpBadgeParticles { get; }

    /// <summary>The gifts have been given: now the purse may count them.</summary>
    void CountGifts();
}

/// <summary>An animal goes home, and leaves something behind for its keeper.</summary>
[CanUnloadPrefabInstance]
public class AnimalReturnView : AwaitedScreenView, IAnimalReturnView
{
    public GameObject? returnRewardsGrp;
    public GameObject? returnDecoGrp;
    public GameObject? showRewardsBtnGrp;
    public SingleRewardView rewardTemplate = null!;
    public Transform returnRewardsRoot = null!;
    public Label? xPBadgeText;
    public Transform xPBadgeParticles = null!;

    /// <summary>Its last key tells how long the points fly.</summary>
    public Engine.Curve xPBadgeParticlesAnimationCurve = Engine.Curve.EaseInOut(0, 0, 1, 1);
    public AnimalHabitatLevelMeterView habitatLevelMeter = null!;
    public Transform animalObjectRoot = null!;
    public Label? rarityText;
    public Label? animalNameText;
    public GameObject exitButton = null!;
    public PullObjectsToTarget animalReturnReward = null!;

    /// <summary>
    /// Set in OnCreated only when this instance wins the claim; until then Init and the clicks
    /// would fail on null.
    /// </summary>
    private AnimalReturnController _controller = null!;
    private AnimalView? _animal;

    public Engine.Curve XpBadgeParticlesAnimationCurve => xPBadgeParticlesAnimationCurve;

    public AnimalHabitatLevelMeterView HabitatLevelMeter => habitatLevelMeter;

    public Transform XpBadgeParticles => xPBadgeParticles;

    protected override GameStateMachine.State GameState => GameStateMachine.State.AnimalReturn;

    public static void LoadAndCall(Action<AnimalReturnView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<AnimalReturnView>.Use(action, callOnFailure, activityIndicator);

    public void Init(IAnimalHabitatToReturnScreenParams? param)
    {
        // Hands over the balance from before the release, so the gifts are not counted before they
        // are shown; CountGifts ends the wait.
        if (param != null)
            VexoHud.WaitFor(this, param.CoinsBefore);
        _controller.Init(param);
        // The meter only displays progress here, so its button is turned off.
        habitatLevelMeter.ToggleButtonInteractable(false);
    }

    public void OnClickGetRewards()
    {
        // The animal makes room for the rewards; if its prefab has not come there is nothing to
        // destroy.
        Destroy(_animal.OrNull()?.GameObject);
        _controller.ShowRewards();
    }

    public void OnClickClose() => _controller.OnClickClose();

    public GameObject CreateAndGetRewardView(IRewardItem reward)
    {
        var tile = Instantiate(rewardTemplate, returnRewardsRoot).Place();
        // The template may be inactive, and a copy takes over that state.
        tile.GameObject.SetActive(true);
        tile.SetReward(reward, RewardMaterialSetting.Normal);
        return tile.GameObject;
    }

    public void SetLevelProgress(int level, float progress)
    {
        habitatLevelMeter.SetHabitatLevel(level);
        habitatLevelMeter.SetLevelProgress(progress);
    }

    public void SetXpBadgeText(string text) => xPBadgeText.OrNull()?.Text = text;

    public void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done) =>
        habitatLevelMeter.SetLevelProgressWithAnim(progressBefore, progressAfter, levelBefore, levelAfter, () =>
        {
            // By now the badge points have reached the meter; their particles are hidden before
            // the controller goes on.
            xPBadgeParticles.GameObject.SetActive(false);
            done?.Invoke();
        });

    public void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab)
    {
        // Without a prefab the screen goes on with no animal.
        if (!prefab.Exists())
            return;
        _animal = Instantiate(prefab, animalObjectRoot).Place();
        _animal.InitState(model, AnimalCharacterState.OnReleased);
    }

    public void CountGifts()
    {
        VexoHud.CountFor(this);
        // Rolls up from the amount on display: with 100 shown and a balance of 150 it counts from
        // 100 to 150, without sound.
        PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(withSFX: false, setPrevCoinsToCurrentlyDisplayedCoins: true);
    }

    public void SetAnimalRarity(string text) => rarityText.OrNull()?.Text = text;

    public void SetAnimalName(string text) => animalNameText.OrNull()?.Text = text;

    public void ToggleExitButtonVisibility(bool isVisible) => exitButton.SetActive(isVisible);

    public void ToggleShowRewardButtonGroupVisibility(bool isVisible) => showRewardsBtnGrp.OrNull()?.SetActive(isVisible);

    public void ToggleReturnDecoGroupVisibility(bool isVisible) => returnDecoGrp.OrNull()?.SetActive(isVisible);

    public void ToggleReturnRewardsGroupVisibility(bool isVisible) => returnRewardsGrp.OrNull()?.SetActive(isVisible);

    public void AnimateRewardScreen(List<GameObject> rewardObjects) =>
        animalReturnReward.StartAnimationSequence(rewardObjects, exitButton, _controller.OnRewardsFlyComplete);

    protected override void OnCreated()
    {
        // An instance that fails to claim the single place stops here, with neither controller nor
        // base setup.
        if (!Sole<AnimalReturnView>.Claim(this))
            return;
        base.OnCreated();
        _controller = Services.Make<AnimalReturnController>(new RewardClaimCenterWrapper());
        // Registered at once, as the controller reaches the screen only through its registered
        // view, and its Init logs an error and gives up without one.
        _controller.RegisterView(this);
        MainCanvas?.WorldCamera = Camera.Main;
    }

    /// <summary>Whoever says goodbye sees the gifts before he goes.</summary>
    protected override void LeaveWithoutButton()
    {
        // While the reward button is still showing, leaving opens the rewards instead; ShowRewards
        // hides that group, so the next attempt takes the base way out.
        if (showRewardsBtnGrp is { ActiveInHierarchy: true })
            OnClickGetRewards();
        else
            base.LeaveWithoutButton();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
    }
}
