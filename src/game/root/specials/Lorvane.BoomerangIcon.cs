using System.Collections;

/// <summary>The boomerang's sign flies back to its pile after a hit.</summary>
public partial class Lorvane
{
    private static readonly Vector3 SignAboveCard = new(0, 0.075f, 0);

    public void DeactivateBoomerang()
    {
        if (IsBoomerangActiveForCurrentLorvaneLevel)
            Locator.Inst.GetService<BoomerangCardCtrl>()?.CheckAndDeactivateBoomerangActiveState(false);
    }

    public IEnumerator DoBoomerangIconFlyback(Vector3 victimPosition, BoomerangCardCtrl ctrl)
    {
        var wasOver = IsGameOver(true);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            ToggleBoomerangCardOverlayOnCurrentActiveCard(false);
            if (!wasOver)
                ctrl.ResetBoomerangProgress(true);
        });
        if (!boomOverlayInstance.Exists() || !holdPileTrans.Exists())
            yield break;
        SetBoomrangIcon(cardsRoot);
        var icon = boomOverlayInstance.Transform;
        var pile = holdPileTrans.Transform.Position;
        boomOverlayInstance.GetComponent<Animator>()?.Play("boomerang_spin");
        for (var t = 0f; t < BoomerangAnimSequenceConstants.FINAL_BOOM_FLY_DURATION; t += Clock.Delta * BoomerangAnimSequenceConstants.FINAL_BOOM_FLY_SPEED)
        {
            if (!icon.Exists())
                yield break;
            icon.Position = victimPosition + (pile - victimPosition) * Interpolator.SlowToSlow(t);
            yield return null;
        }
        ctrl.PlayBoomerangIconImpactParticleFx();
        if (icon.Exists())
            icon.Position = pile;
    }

    public void SetBoomrangIcon(Transform? parent)
    {
        if (!boomOverlayInstance.Exists())
            return;
        var icon = boomOverlayInstance.Transform;
        if (parent.Exists())
        {
            icon.SetParent(parent, false);
            icon.LocalPosition = parent.LocalPosition;
        }
        else
            HOKU.Error("SetBoomrangIcon called with null transform", HOKU.Topic.SOLITAIRE_GAME);
        icon.LocalRotation = Quaternion.identity;
    }

    /// <summary>The top card of the waste pile carries the boomerang, or no card.</summary>
    public void ToggleBoomerangCardOverlayOnCurrentActiveCard(bool show)
    {
        if (show && (!IsBoomerangActiveForCurrentLorvaneLevel || coreGame.WastePileCards().AreEmpty()))
            return;
        Destroy(boomOverlayInstance);
        boomOverlayInstance = show ? SceneHelper.Duplicate(boomOverlay, cardsRoot) : null;
        if (boomOverlayInstance.Exists())
            boomOverlayInstance.Transform.LocalPosition = wastePileTrans!.Transform.LocalPosition + SignAboveCard;
    }
}
