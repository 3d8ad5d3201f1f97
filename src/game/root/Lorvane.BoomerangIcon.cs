using System.Collections;

/// <summary>The boomerang's sign flies back to its pile after a hit.</summary>
public partial class Lorvane
{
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
        if (!boomOverlayInstance.Exists() || !parent.Exists())
            return;
        boomOverlayInstance.Transform.SetParent(parent, true);
        boomOverlayInstance.Transform.LocalRotation = Quaternion.identity;
    }
}
