/*
 * Shows or hides a login panel and opens the account login dialog when its button is clicked. The
 * panel's active state is the sole record of whether the prompt is showing. Hiding can be
 * immediate, or can play an animation first and switch the panel off afterwards.
 */
using System.Collections;

/// <summary>Invites new players to log in.</summary>
public class LoginPromptController : UIBaseController
{
    private const string ANIM_HIDE = "PerksFtue_btnHide";
    private const float HideTime = 0.5f;

    [OptionalReference]
    public BetterButton? loginPromptBtn;
    public GameObject loginPanel = null!;

    private IAccountLoginDialogViewController? accountLoginDialogViewController;

    public bool IsShowing => loginPanel.ActiveSelf;

    public void ShowButton() => loginPanel.SetActive(true);

    public void HideButton() => loginPanel.SetActive(false);

    public void HideWithAnim()
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoHide());

        IEnumerator DoHide()
        {
            AnimatorHelper.PlayAnimation(GetComponent<Animator>(), ANIM_HIDE);
            // The panel must stay active while the animation plays; calling HideButton at once
            // would cut it off.
            yield return HideTime;
            HideButton();
        }
    }

    public CoroutineHandle OnClickLoginButton()
    {
        FTUEAnalyticHelper.SendEventForParams(new LoginPromptClickFTUEEventParams());
        accountLoginDialogViewController = Locator.Inst.GetRequiredService<IAccountLoginDialogViewController>();
        accountLoginDialogViewController.Show();
        // The dialog is shown without waiting for its outcome, so the caller gets a handle that is
        // already complete.
        return CoroutineHandle.COMPLETEDCOROUTINE;
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }
}
