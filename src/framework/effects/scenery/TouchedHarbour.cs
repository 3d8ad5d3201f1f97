/*
 * Lets barrels and cannons react to taps, and places fire effects where cannon animations ask for
 * them. The cannon goes through React and gets its button back once its idle animation plays. The
 * barrel starts its sequence itself, because a hit and the final break treat the button
 * differently, and it stays broken until ResetBarrel.
 */
using System.Collections;

/// <summary>A barrel that breaks at the second or third tap.</summary>
public class BarrelFx : TouchedScenery
{
    private const float Seconds = 1;

    public BetterButton? barrelButton;
    public Animator? barrelAnim;

    [OptionalReference]
    public Spawner? barrelExploParticle;

    private int barrelTouchCount;
    /// <summary>
    /// The first step replaces this with 1 or 2, the number of hits taken before the tap that
    /// breaks it.
    /// </summary>
    private int barrelTouchLimit = 3;
    private bool isDestroyed;

    public void TouchBarrel()
    {
        if (!isDestroyed)
            UpdateMgr.Inst.StartSequence(TakeHit());
    }

    public void ResetBarrel() => (isDestroyed, barrelTouchCount, barrelTouchLimit) = (false, 0, Chance.Range(1, 3));

    protected override void OnFirstStep() => barrelTouchLimit = Chance.Range(1, 3);

    private IEnumerator TakeHit()
    {
        // With a limit of 2, two taps raise the count to 2, and the third finds 2 < 2 false and
        // breaks the barrel.
        if (barrelTouchCount < barrelTouchLimit)
        {
            SetInteractable(barrelButton, false);
            barrelTouchCount++;
            AnimatorHelper.PlayAnimation(barrelAnim, "barrel_hit");
        }
        else
        {
            isDestroyed = true;
            AnimatorHelper.PlayAnimation(barrelAnim, "barrel_destroyed");
            barrelExploParticle.OrNull()?.Spawn();
        }
        yield return Seconds;
        // After the break the button comes back too, but isDestroyed makes TouchBarrel ignore it.
        SetInteractable(barrelButton, true);
    }
}

/// <summary>A cannon that fires, and is ready again when it stands still.</summary>
public class CannonFX : TouchedScenery
{
    public BetterButton? cannonButton;
    public Animator? cannonAnimator;
    public string cannonAnimName = "cannonFire";
    public string cannonIdleName = "idle";

    public void TouchCannon() => React(cannonButton, Fire());

    private IEnumerator Fire()
    {
        AnimatorHelper.PlayAnimation(cannonAnimator, cannonAnimName);
        // The wait also ends when the animator is gone, as its idle state could then never be seen
        // and the button would stay off.
        while (cannonAnimator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(cannonAnimator, cannonIdleName))
            yield return null;
        yield return null;
        SetInteractable(cannonButton, true);
    }
}

/// <summary>Smoke and fire at the mouths of two cannons; their animations call it.</summary>
public class CannonFireSpawner : Component
{
    private const float Seconds = 3;

    public Transform[] FXAnchor = [];
    public GameObject? FXPrefab;

    public void CannonAFire() => Fire(0);

    public void CannonBFire() => Fire(1);

    private void Fire(int cannon)
    {
        // With only one anchor the second cannon shows nothing instead of failing on the index.
        if (!FXPrefab.Exists() || cannon >= FXAnchor.Length || !FXAnchor[cannon].Exists())
            return;
        var fire = Instantiate(FXPrefab, FXAnchor[cannon].Position, Quaternion.identity);
        // The fire becomes a sibling of the anchor, not its child, so it follows their common
        // parent.
        fire.Transform.SetParent(FXAnchor[cannon].Parent);
        Destroy(fire, Seconds);
    }
}
