/*
 * Plays the totem's entrance, the opening of single locks, the completion and the exit. Each
 * public Play method starts one sequence and returns at once, so several can overlap, and their
 * waits are tuned to each other. The sequences find the figure's animator afresh whenever they
 * need it, and PlayFigure reports whether there was one. The exit is kept in multiLockVanishCoro,
 * so that a new entrance can stop it.
 */
using System.Collections;

/// <summary>How the totem appears, opens and goes.</summary>
public partial class HazardMultiLock
{
    private static readonly Vector3 AboveFigure = new(0, 0.2f, 0);
    private static readonly Vector3 BeforeBlock = new(0, 0.1f, -0.12f);

    private IUpdateMgrService? updateManager;
    private CoroutineHandle? multiLockVanishCoro;

    /// <summary>
    /// Fetched at the first use and then kept.
    /// </summary>
    private IUpdateMgrService Scheduler => updateManager ??= Locator.Inst.GetRequiredService<IUpdateMgrService>();

    public void PlayMultiLockDisplay() => Scheduler.StartSequence(DoPlayMultiLockDisplay());

    public void PlayMultiLockVanish() => multiLockVanishCoro = Scheduler.StartSequence(DoPlayMultiLockVanish());

    public void PlayClearMultiLockSingle(int index, Card.ColorType color) => Scheduler.StartSequence(DoPlayClearMultiLockSingle(index, color));

    public void PlayClearMultiLockComplete() => Scheduler.StartSequence(DoPlayClearMultiLockComplete());

    private static void PlaySound(string id, float pitch = 1) => Services.Of<IJukeboxWrapper>().PlaySFX(id, pitch);

    private IEnumerator DoPlayMultiLockDisplay()
    {
        yield return null;
        EmitSmoke();
        yield return 0.25f;
        hazardMultiLockTotemGO.SetActiveIfThere(true);
        // An exit that is still running would switch the totem off again in its last step. Nothing
        // can come between this and the line above, as there is no yield.
        multiLockVanishCoro?.StopIncludingAllWaitHandles();
        multiLockVanishCoro = null;
        PlaySound("SFX_totemHeyaheya");
        PlaySound("SFX_powerUpGeneral");
        if (!PlayFigure("totem_idleStandBy"))
            yield break;
        yield return 0.4f;
        PlayFigure("totem_showUp");
    }

    private IEnumerator DoPlayClearMultiLockSingle(int index, Card.ColorType color)
    {
        // The sequence may run after the locks were forgotten, and then it ends quietly. A lock
        // without a block is logged instead.
        if (multiLockList is not { } locks || index < 0 || index >= locks.Length)
            yield break;
        if (locks[index] is not { block.go: { } block } one || !block.Exists())
        {
            HOKU.Error("Unexpected Error: mls == null!", HOKU.Topic.WORLD_2);
            yield break;
        }
        Emit(GlobalParticleSystems.Inst?.totemSparkle, block.Transform.Position + BeforeBlock);
        yield return 0.2f;
        var animator = block.GetComponentInChildren<Animator>(true);
        AnimatorHelper.PlayAnimation(FindFigure(), "totem_match");
        AnimatorHelper.PlayAnimation(animator, "block_filled");
        PlaySound("SFX_totemZoh", Chance.Range(0.9f, 1.1f));
        PlaySound("SFX_collectibleReveal");
        // None stands for the look of a closed lock, so an opened one gets Red in its place. A
        // suit symbol goes by the locked flag, which Totem_Unlocks clears before it asks for this
        // animation.
        ShowSymbol(one, color == Card.ColorType.None ? Card.ColorType.Red : color);
        yield return 0.8f;
        AnimatorHelper.PlayAnimation(animator, "block_rotate");
        yield return null;
    }

    private IEnumerator DoPlayClearMultiLockComplete()
    {
        // A lock opened at the same moment begins its rotation after 0.2 + 0.8 = 1, so the figure
        // completes 0.25 later.
        yield return 1.25f;
        PlayFigure("totem_complete");
    }

    private IEnumerator DoPlayMultiLockVanish()
    {
        if (!PlayFigure("totem_completeHide"))
            yield break;
        yield return 0.58f;
        // The smoke comes 0.1 before the totem is switched off, to cover its disappearance.
        EmitSmoke();
        yield return 0.1f;
        hazardMultiLockTotemGO.SetActiveIfThere(false);
    }

    private static void Emit(ParticleSystem? effect, Vector3 position) =>
        GlobalParticleSystems.Inst?.EmitAt(effect, position, Quaternion.identity);

    private void EmitSmoke()
    {
        if (hazardMultiLockTotemGO.Exists())
            Emit(GlobalParticleSystems.Inst?.totemSmoke, hazardMultiLockTotemGO.Transform.Position + AboveFigure);
    }

    private Animator? FindFigure() => hazardMultiLockTotemGO.Exists() ? hazardMultiLockTotemGO.GetComponentInChildren<Animator>(true) : null;

    /// <summary>
    /// Logs a missing animator and returns false, which the entrance and the exit take as a sign to
    /// stop.
    /// </summary>
    private bool PlayFigure(string state)
    {
        if (FindFigure() is { } figure)
        {
            AnimatorHelper.PlayAnimation(figure, state);
            return true;
        }
        const string missing = "Unexpected Error: totemAnimator is null!";
        HOKU.Error(missing, HOKU.Topic.WORLD_2, new InvalidOperationException(missing));
        return false;
    }
}
