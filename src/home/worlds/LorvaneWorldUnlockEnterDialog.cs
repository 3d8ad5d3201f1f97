using System.Collections;

/// <summary>Congratulates on a new world, and takes the player there.</summary>
[CanUnloadPrefabInstance]
public class LorvaneWorldUnlockEnterDialog : WorldDialog
{
    public Animator? unlockNowFreePanelAnim;
    public Label? unlockCongratulations;
    public Label? unlockMsg;

    /// <summary>The caption of the button that enters the world.</summary>
    public Label? btnText;

    public static LorvaneWorldUnlockEnterDialog? Inst => Sole<LorvaneWorldUnlockEnterDialog>.Inst;

    protected override Animator? PanelAnimator => unlockNowFreePanelAnim;

    private static bool CanEnter => HomeMap.IsShowing || LorvanePreGame.Inst.OrNull()?.IsShowing() == true;

    public static void LoadAndCall(Action<LorvaneWorldUnlockEnterDialog?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<LorvaneWorldUnlockEnterDialog>.Use(action, callOnFailure, activityIndicator);

    public CoroutineHandle? ShowWorldUnlockEnterDialog(LorvaneWorldPurchaseConfig? wCfg, bool progressionUnlock)
    {
        if (wCfg == null || Queue("UnlockNowFree dialog", DoShow(wCfg)) is not { } showing)
            return null;
        wConfig = wCfg;
        if (wCfg.trackId == PlayfieldDataDB.MOKUSKIES_TRACK_ID)
            FlagInventory.Inst.World2Unlock = true;
        else if (wCfg.trackId == PlayfieldDataDB.MOKUSEAS_TRACK_ID)
            FlagInventory.Inst.World3Unlock = true;
        return showing;
    }

    public override void HideDialog() => HideWorldUnlockEnterDialog();

    public void HideWorldUnlockEnterDialog()
    {
        if (IslandSelectorController.Inst is { IsActiveAndEnabled: true } selector && selector.Exists())
            selector.OnCloseButtonClicked();
        UpdateMgr.Inst.StartSequence(GameObject, DoHide());
    }

    public void EnterNewWorldClicked() => UpdateMgr.Inst.StartSequence(DoEnter(wConfig?.trackId ?? PlayfieldDataDB.MAIN_TRACK_ID));

    protected override void OnCreated() => Sole<LorvaneWorldUnlockEnterDialog>.Claim(this);

    private IEnumerator DoShow(LorvaneWorldPurchaseConfig world)
    {
        yield return new RunAfterCurrentCoroutine(_ => Close());
        TakeInput();
        unlockCongratulations.OrNull()?.Text = Text.Inst.TranslateIfContains("congratulations");
        btnText.OrNull()?.Text = Text.Inst.TranslateIfContains("world_2_btn_enter_now");
        btnText.OrNull()?.Transform.Parent?.GameObject.SetActive(CanEnter);
        yield return DoStay(world.trackId, () => unlockMsg.OrNull()?.Text = Text.Inst.TranslateIfContains(world.worldUnlockEnterMsg));
    }

    /// <summary>Goes on when the dialog has gone.</summary>
    private IEnumerator DoEnter(int trackId)
    {
        if (LorvanePreGame.Inst is { } preGame && preGame.Exists() && preGame.IsShowing())
            yield return preGame.OnCloseButtonClick();
        HideWorldUnlockEnterDialog();
        yield return WorldTransitionController.SailTo(trackId, 1);
    }
}
