/*
 * Celebrates a reward and, if it brings habitat points, lets them fly into the level meter before
 * the screen closes. LoadAndShow gets the view and ShowUI fills it from the data, which stays in
 * _data for the steps that follow. A click on collect doesn't close at once: it goes through
 * Finish, directly or after the flight and the meter's animation, and DoFinish then calls the base
 * handling. The points group sits on a reward cell while the celebration shows, and must be moved
 * back before the rewards go.
 */
using System.Collections;
using System.Globalization;

/// <summary>Something new for the sanctuary. A decoration sends its points into the habitat's meter.</summary>
[CanUnloadPrefabInstance]
public class AnimalSanctuaryPurchaseCelebrationView : BaseRewardCollectionCelebrationView
{
    private const float PointsTextTime = 0.5f;
    private const float FlightDelay = 1;
    private const float FinishDelay = 1;

    public Label? titleText;

    [OptionalReference]
    public Label? titleShadow;
    public GameObject decoXPGrp = null!;
    public Label decoXPText = null!;
    public GameObject amountGrp = null!;
    public Label? amountText;
    public AnimalHabitatLevelMeterView levelMeterView = null!;

    /// <summary>Its last key tells how long the points fly.</summary>
    public Engine.Curve particlesAnimationCurve = Engine.Curve.EaseInOut(0, 0, 1, 1);
    public GameObject collectBtn = null!;

    /// <summary>
    /// Replaced by each ShowUI; the empty default spares the other methods a null check.
    /// </summary>
    private AnimalSanctuaryPurchaseCelebrationData _data = new();

    public static AnimalSanctuaryPurchaseCelebrationView? Inst => Sole<AnimalSanctuaryPurchaseCelebrationView>.Inst;

    protected override string BackButtonContext => "animalSanctuaryPurchaseCelebration";

    public static void LoadAndCall(Action<AnimalSanctuaryPurchaseCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<AnimalSanctuaryPurchaseCelebrationView>.UseInTurn(action, callOnFailure, activityIndicator);

    /// <summary>A celebration that can't be had is over at once, so that what follows it still comes.</summary>
    public static void LoadAndShow(AnimalSanctuaryPurchaseCelebrationData data) => LoadAndCall(view =>
    {
        if (view.Exists())
            view.ShowUI(data);
        else
            data.onStartHide?.Invoke();
    }, true, true);

    public void ShowUI(AnimalSanctuaryPurchaseCelebrationData data)
    {
        // Stored before the base ShowUI is called below, because ProcessRewardVisuals takes names,
        // pictures and rarity from it.
        _data = data;
        decoXPText.Text = "+" + data.decoXp.ToString(CultureInfo.InvariantCulture);
        // DoHidePointsText switches the text off during the flight, so a view that is shown again
        // has to switch it back on.
        decoXPText.GameObject.SetActive(true);
        decoXPGrp.SetActive(data.decoXp > 0);
        levelMeterView.GameObject.SetActive(false);
        collectBtn.SetActive(true);
        var first = data.rewards.FirstOrDefault();
        // With no reward the text is a bare "x", but the group stays hidden then. An inventory
        // reward of 3 shows "x3"; a decoration shows no amount.
        amountText.OrNull()?.Text = "x" + first?.amount.ToString(CultureInfo.InvariantCulture);
        amountGrp.SetActive(first is { amount: > 0, rewardType: not RewardType.ANIMAL_SANCTUARY_DECO });
        titleText.OrNull()?.Text = data.titleText;
        titleShadow.OrNull()?.Text = data.titleText;
        ShowUI(data.rewards, 0, "", "", null, "", null, data.onStartHide, null, true);
    }

    public override void OnCollectClick()
    {
        // The button's visibility serves as the lock. The first click hides it, and a further one,
        // or any other call that comes in while the points fly, ends here, so the sequence and the
        // report can't run twice.
        if (!collectBtn.ActiveSelf)
            return;
        collectBtn.SetActive(false);
        if (_data.decoXp < 1)
            Finish();
        else
            FlyPoints();
        // Reported on collecting, and just for decorations; an inventory reward sends nothing
        // here.
        if (_data.rewards.FirstOrDefault()?.rewardType == RewardType.ANIMAL_SANCTUARY_DECO)
            Services.Of<IAnimalSanctuaryAnalytics>().CollectDeco(_data.habitatType, _data.decoId, _data.productId, _data.rarity.ToString(), _data.slotId, _data.decoXp);
    }

    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 1.2f);

    /// <summary>
    /// Silences the events of the base view; the decoration's own report is sent in OnCollectClick.
    /// </summary>
    protected override void FireAnalyticEvent(string name)
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<AnimalSanctuaryPurchaseCelebrationView>.Claim(this);
    }

    /// <summary>
    /// Dresses one cell by its reward type. An inventory item's subtype is its text key after
    /// "as_", while a decoration's subtype is a comma-separated description that has to be parsed
    /// to get the DecoId for the name.
    /// </summary>
    protected override void ProcessRewardVisuals(PurchaseCelebrationReward cell, RewardType rewardType, int index, List<RewardItem> list)
    {
        var subtype = list[index].rewardSubtype;
        if (rewardType == RewardType.ANIMAL_SANCTUARY_INVENTORY)
            cell.UpdateRewardDisplay(_data.hideRewardName ? "" : Text.Inst.TranslateIfContains("as_" + subtype), _data.rewardSprite, _data.rewardMat);
        else if (rewardType == RewardType.ANIMAL_SANCTUARY_DECO && cell is PurchaseCelebrationRewardForAnimalSanctuary decoration)
            decoration.UpdateDecoRewardDisplay(Text.Inst.TranslateIfContains("as_deco_" + Services.Of<IAnimalSanctuaryUtils>().CreateDecoModelFromString(subtype)?.DecoId),
                _data.rewardSprite, _data.rewardMat, _data.rarity, _data.habitatTypeSprite);
        // Relies on the cell having at least two children, the second being the one that carries
        // the points. With several rewards the group ends up on the cell processed last.
        decoXPGrp.Transform.SetParent(cell.Transform.Children[1], false);
        rewardObjects.Add(cell.rewardImage!.GameObject);
    }

    private void FlyPoints()
    {
        // The meter is set to the state before the reward while still hidden, so that it doesn't
        // flash old or final values.
        levelMeterView.SetHabitatLevel(_data.levelBefore);
        levelMeterView.SetLevelProgress(_data.xpBefore);
        levelMeterView.GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoHidePointsText());
        // With the default curve the last key is at 1, so the flight starts after 1 second and
        // takes 1 second. The points text is gone by then, since it hides after 0.5. On arrival
        // the meter runs from the old to the new level and calls Finish.
        Tween.MoveTo(decoXPGrp.Transform, levelMeterView.ParticleslevelUpLocator!, particlesAnimationCurve.Keys[^1].Time).After(FlightDelay)
            .With(particlesAnimationCurve)
            .Then(() => levelMeterView.SetLevelProgressWithAnim(_data.xpBefore, _data.xpAfter, _data.levelBefore, _data.levelAfter, Finish));
    }

    private IEnumerator DoHidePointsText()
    {
        yield return PointsTextTime;
        decoXPText.GameObject.SetActive(false);
    }

    private void Finish() => UpdateMgr.Inst.StartSequence(GameObject, DoFinish());

    private IEnumerator DoFinish()
    {
        yield return FinishDelay;
        // The group hangs on a reward, which is about to go.
        decoXPGrp.Transform.SetParent(levelMeterView.Transform.Parent, false);
        decoXPGrp.SetActive(false);
        levelMeterView.GameObject.SetActive(false);
        amountGrp.SetActive(false);
        // The base handling of the click that OnCollectClick held back.
        base.OnCollectClick();
    }
}
