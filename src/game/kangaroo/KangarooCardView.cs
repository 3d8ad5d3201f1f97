/// <summary>The kangaroo's card beside the waste pile: its charge, the two buttons, and the kangaroo that comes out and punches.</summary>
public partial class KangarooCardView : UIBaseController, IKangarooCardView, IKangarooCardView_ForAnimCallbackHandler, IKangarooCardView_ForController
{
    public int cardAnimLayer;
    public string cardIdleAnimName = "";
    public string cardReadyDisabledAnimName = "";
    public string cardReadyDisabledIdleAnimName = "";
    public string cardReadyEnabledAnimName = "";
    public string cardReadyEnabledIdleAnimName = "";

    public Animator kangarooAnimator = null!;
    public int kangarooAnimLayer;
    public string kangarooHideAnimName = "";
    public string kangarooHideIdleAnimName = "";
    public string kangarooShowAnimName = "";
    public string kangarooShowIdleAnimName = "";
    public KangarooCardAnimCallbackHandler kangarooCardAnimCallbackHandler = null!;
    public string kangarooPunchHitSfxName = "";

    public Image boxingGlove = null!;

    /// <summary>By the number of steps that are missing.</summary>
    public float[] gloveScaleForProgressRemaining = [];
    public float[] gloveColorValueForProgressRemaining = [];

    public Slider progressMeter = null!;
    public RectTransform dividerParent = null!;
    public GameObject dividerPrefab = null!;

    private static KangarooCardView? _inst;

    private bool areGameAccoladesDisabled;
    private IKangarooCardController? controller;

    public float DividerParentWidth => dividerParent.Rect.width;

    protected override bool TrackUIScreenAnalytics => false;

    private IKangarooCardController Controller => controller ??= Build();

    public static void LoadAndCall(PrefabInstance pi, Action<KangarooCardView?> action, bool callOnFailure, bool activityIndicator)
    {
        if (_inst.Exists())
            action(_inst);
        else
            PrefabInstance.InstantiatePrefabInstance(pi, typeof(KangarooCardView), static () => _inst.Exists(), () => action(_inst.OrNull()), callOnFailure, activityIndicator);
    }

    public void Show(Transform parent, Vector3 position)
    {
        Controller.RegisterForCardEvents();
        Lorvane.Inst!.StandBesideWaste(Transform, position);
        Controller.ClearStateInfo();
        Controller.UpdateConfigSettings(KangarooCardCfg.Inst!);
        Controller.UpdateDividers();
        Services.Of<IKangarooCardManager>().RegisterKangarooCardView(this);
        areGameAccoladesDisabled = Services.Of<ISolitaireFeatureAvailability>().AreGameAccoladesDisabled();
        Show();
    }

    public override void Hide()
    {
        Services.Of<IKangarooCardManager>().UnregisterKangarooCardView();
        Controller.UnregisterForCardEvents();
        Controller.ClearStateInfo();
        base.Hide();
    }

    public void OnIncreaseWasteCardFaceValueClicked()
    {
        UIAnalyticHelper.SendLegacyUIEvent("kangaroo", "increase");
        Controller.OnIncreaseWasteCardFaceValueClicked();
    }

    public void OnDecreaseWasteCardFaceValueClicked()
    {
        UIAnalyticHelper.SendLegacyUIEvent("kangaroo", "decrease");
        Controller.OnDecreaseWasteCardFaceValueClicked();
    }

    public void OnPunchHit()
    {
        Controller.OnPunchHit();
        if (!areGameAccoladesDisabled)
            Services.Of<ICelebrationAccoladesSpawner>().TriggerLastCardAccoladeIfShould();
    }

    public void OnPunchAnimationFinished() => Controller.OnPunchAnimationFinished();

    public void CreateDivider(float anchorPositionX) =>
        ((RectTransform)Instantiate(dividerPrefab, dividerParent).Transform).AnchoredPosition = new Vector2(anchorPositionX, 0);

    public void DestroyAnyDividers() => dividerParent.DestroyChildren();

    public void PlayPunchHitSound() => Services.Of<IJukeboxWrapper>().PlaySFX(kangarooPunchHitSfxName);

    public void SetCardIdle() => PlayCard(cardIdleAnimName);

    public void SetCardReadyDisabled() => PlayCard(cardReadyDisabledAnimName);

    public void SetCardReadyDisabledIdle() => PlayCard(cardReadyDisabledIdleAnimName);

    public void SetCardReadyEnabled() => PlayCard(cardReadyEnabledAnimName);

    public void SetCardReadyEnabledIdle() => PlayCard(cardReadyEnabledIdleAnimName);

    public void SetKangarooHide() => PlayKangaroo(kangarooHideAnimName, kangarooHideIdleAnimName);

    public void SetKangarooPunch() => PlayKangaroo(kangarooShowAnimName, kangarooShowIdleAnimName);

    public void SetProgressMeterFillPercent(float percent) => progressMeter.Value = Math.Clamp(percent, 0, 1);

    public void SetScaleOfBoxingGlove(int progressRemaining)
    {
        var size = Entry(gloveScaleForProgressRemaining, progressRemaining);
        boxingGlove.Transform.LocalScale = new Vector3(size, size, size);
    }

    public void SetColorValueOfBoxingGlove(int progressRemaining)
    {
        var light = Entry(gloveColorValueForProgressRemaining, progressRemaining);
        boxingGlove.Color = new Color(light, light, light, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        controller?.UnregisterForCardEvents();
    }

    private static float Entry(float[] table, int index) => index >= 0 && index < table.Length ? Math.Clamp(table[index], 0, 1) : 1;

    private void PlayCard(string state) => AnimatorHelper.PlayAnimation(PanelAnimator, state, cardAnimLayer, waitToEnableAnimator: true);

    private void PlayKangaroo(string state, string idleState)
    {
        if (!AnimatorHelper.IsAnimationStatePlaying(kangarooAnimator, state) && !AnimatorHelper.IsAnimationStatePlaying(kangarooAnimator, idleState))
            AnimatorHelper.PlayAnimation(kangarooAnimator, state, kangarooAnimLayer, waitToEnableAnimator: true);
    }

    private KangarooCardController Build()
    {
        var game = Locator.Inst.GetRequiredService<ILorvaneApp>();
        var undo = Locator.Inst.GetRequiredService<IUndoAction>();
        var state = new KangarooCardStateController(new KangarooCardStateInternal(KangarooCardCfg.Inst!, game));
        var actions = new KangarooCardActionController(state, new KangarooCardViewController(state, this, game), new KangarooCardWasteCardsModifier(game), game,
            HudBottomController.Inst!.undoGrp);
        kangarooCardAnimCallbackHandler.SetView(this);
        return new KangarooCardController(actions, state, game, undo);
    }
}
