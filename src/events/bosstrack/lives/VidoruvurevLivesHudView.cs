using System.Collections;

/// <summary>The row of hearts.</summary>
public class VidoruvurevLivesHudView : Component
{
    /// <summary>From left to right.</summary>
    public Animator[] lives = [];

    /// <summary>Seconds from one heart to the next.</summary>
    public float eachRefillDelay = 0.3f;
    public string unfilledAnim = "empty";
    public string filledAnim = "full";
    public string lostLifeAnim = "lost";
    public string refillLifeAnim = "refill";
    public Transform? tooltipLocation;
    public Vector3 tooltipAnchorOffset;
    public InfoBubbleBase.anchorPoints anchorPoint;

    private IVidoruvurevLivesHudController? controller;

    public void ShowLivesRemaining(int livesRemaining)
    {
        for (var i = 0; i < lives.Length; i++)
            AnimatorHelper.PlayAnimation(lives[i], i < livesRemaining ? filledAnim : unfilledAnim);
    }

    public IEnumerator DoRefillAllLives()
    {
        foreach (var heart in lives)
        {
            AnimatorHelper.PlayAnimation(heart, refillLifeAnim);
            Services.Of<IJukeboxWrapper>().PlaySFX("SFX_streakMeter1", 1);
            yield return eachRefillDelay;
        }
    }

    public void LostLife(int lifeLostIndex) => AnimatorHelper.PlayAnimation(lives.ElementAtOrDefault(lifeLostIndex), lostLifeAnim);

    public void ShowTooltip(string infoText) =>
        InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(tooltipLocation!, infoText, tooltipAnchorOffset, anchorPoint, null);

    /// <summary>Wired to the button.</summary>
    public void OnLivesHudClicked() => controller?.OnLivesHudClicked();

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        controller = Locator.Inst.GetRequiredService<IVidoruvurevLivesHudController>();
        controller.RegisterView(this);
    });

    protected override void OnEnabled() => ShowLivesRemaining(VidoruvurevSyncNamespace.Inst.CurrentLivesRemaining);
}
