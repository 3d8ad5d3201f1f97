/*
 * Moves the card's root along computed paths in coroutines started by UpdateMgr. An attack and the
 * boomerang's way out share their steps: lift the card, start the spin, blend towards the victim
 * and let TakeHit act on it by its kind. StartBoomerangFlyBackToWasteSequence brings the card to
 * the pile, and ResetBoomerangCardPositionPostSequence straightens its movement transform. In
 * flight, f counts shares of the way, not seconds: 0 is the start and 1 the victim. Attack and way
 * out report through RunAfterCurrentCoroutine, so their callers go on even if the flight breaks
 * off.
 */
using System.Collections;
using static BoomerangAnimSequenceConstants;

/// <summary>The flights that move the card frame by frame: attacks on other cards, the boomerang, the drop from the streak meter.</summary>
public partial class Card
{
    private static readonly Vector3 Lift = new(0, 0, -0.5f);

    /// <summary>
    /// The top card of a waste pile attacks another card and flies on past it; without a victim it just falls away. The results tell, in
    /// every case, when the caller may go on.
    /// </summary>
    public CoroutineHandle? PlayDropTopWasteAnim(Card? towardVictimCard, PlayDropTopWasteAnimResults? results)
    {
        // Needs both a player and a victim. Otherwise no routine runs, the results are done on
        // return and the handle is null.
        if (HasPlayer && towardVictimCard.Exists())
            return UpdateMgr.Inst.StartSequence(Attack(towardVictimCard));
        if (HasPlayer)
            animPlayer!.Action("Play_losing2");
        Done();
        return null;

        void Done()
        {
            if (results != null)
                results.done = true;
        }

        IEnumerator Attack(Card victim)
        {
            const float sparkAt = 0.13333f, hitAt = 0.7f, goneAt = 4;
            // Done also runs at the end of the routine, because an inactive card leaves before any
            // hit and the caller would wait on. A second call only sets the same flag again.
            yield return new RunAfterCurrentCoroutine(_ => Done());
            if (!GameObject.ActiveInHierarchy)
                yield break;

            var (start, target) = (root.Position, victim.root.Position);
            for (float f = 0; f < 1;)
            {
                // A growth of 5 a second makes the lift last 0.2 seconds; the cap at 1 ends it
                // exactly at start + Lift, where the flight begins.
                f = MathF.Min(1, f + Clock.Delta * 5);
                root.Position = start + Lift * (f * f);
                yield return null;
            }
            start += Lift;
            var rate = StartSpin(start, target);

            GameObject? sparks = null;
            var hasHit = false;
            for (float f = 0; f < goneAt && GameObject.ActiveInHierarchy;)
            {
                // Moved on before the tests, so even a long frame that passes goneAt still lands
                // the hit.
                f += Clock.Delta * rate;
                // The curve is not clamped at the victim: at f = 2 the card has gone 8 times the
                // way in x, 2 times in y and -4 times in z.
                root.Position = f < sparkAt ? Blend(start, target, f * f * f, f, f * f * f) : Curve(start, target, f);
                if (f >= sparkAt && !sparks.Exists())
                    sparks = CopySparks(victim);
                // The caller may go on from the hit at 0.7, while the card flies on until f
                // reaches 4 or it becomes inactive.
                if (f >= hitAt && !hasHit)
                {
                    hasHit = true;
                    Done();
                    if (victim.TakeHit(this))
                        SetVisible(false);
                }
                yield return null;
            }
            SceneHelper.Destroy(sparks);
            SetVisible(false);
        }
    }

    public CoroutineHandle? StartBoomerangFlyToVictimSequence(Card victim, Action? onContinue)
    {
        return UpdateMgr.Inst.StartSequence(Fly());

        IEnumerator Fly()
        {
            yield return new RunAfterCurrentCoroutine(_ => onContinue?.Invoke());
            var (start, target) = (root.Position, victim.root.Position);
            for (float f = 0; f < FIRST_FLY_DURATION; f += Clock.Delta / INIT_DURATION)
            {
                root.Position = start + Lift * (f * f);
                yield return null;
            }
            start += Lift;
            var rate = StartSpin(start, target);
            for (float f = 0; f < SECOND_FLY_DURATION; f += Clock.Delta * rate)
            {
                if (!GameObject.ActiveInHierarchy)
                    yield break;
                root.Position = Blend(start, target, f * f * f, f, f * f * f);
                yield return null;
            }
            for (float f = 0; f < THIRD_FLY_DURATION; f += Clock.Delta * rate)
            {
                if (!GameObject.ActiveInHierarchy)
                    yield break;
                root.Position = Curve(start, target, f);
                yield return null;
            }
            // Unlike in Attack the answer is dropped, so the card is not hidden after hitting a
            // lock and can be seen flying back.
            victim.TakeHit(this);
        }
    }

    public CoroutineHandle? StartBoomerangFlyBackToWasteSequence(Vector3 finalPos, BoomerangCardCtrl ctrl, Transform topWastePileTransform)
    {
        return UpdateMgr.Inst.StartSequence(Return());

        IEnumerator Return()
        {
            const float impactDistance = 0.05f, arrivedDistance = 0.0025f;
            var target = finalPos + new Vector3(0, 0.25f, 0);
            // Measured before the pause and used as a time limit: 3 units at a speed of 6 would
            // allow 0.5 seconds, even if the card has not come within arrivedDistance by then.
            var planned = Vector3.Distance(root.Position, finalPos) / FINAL_FLY_SPEED;
            yield return PAUSE_DURATION;
            for (float elapsed = 0; elapsed < planned; elapsed += Clock.Delta)
            {
                root.Position = Vector3.MoveTowards(root.Position, target, FINAL_FLY_SPEED * Clock.Delta);
                var distance = Vector3.Distance(root.Position, target);
                if (distance < impactDistance)
                    ctrl.PlayBoomerangCardImpactParticleFx(topWastePileTransform);
                if (distance < arrivedDistance)
                    break;
                yield return null;
            }
            // The flight aims 0.25 above the final place; this sets the card down on it, whether
            // it arrived or ran out of time.
            root.Position = finalPos;
        }
    }

    public void ResetBoomerangCardPositionPostSequence()
    {
        AnimPlayer_Action("Abort");
        if (GetCardMovementTransform() is not { } movement)
            return;
        movement.LocalEulerAngles = Vector3.zero;
        movement.LocalScale = new Vector3(movement.LocalScale.x, movement.LocalScale.y, 0.5f);
    }

    /// <summary>x by the cube, y evenly, z slowly at both ends; beyond 1 the card flies on past its target.</summary>
    private static Vector3 Curve(Vector3 start, Vector3 target, float f) => Blend(start, target, f * f * f, f, f * f * (3 - 2 * f));

    /// <summary>
    /// Each axis has its own share of the way: from 0 to 4 in x, a share of 0.5 gives 2.
    /// </summary>
    private static Vector3 Blend(Vector3 start, Vector3 target, float x, float y, float z) =>
        start + Vector3.Scale(target - start, new Vector3(x, y, z));

    /// <summary>Answers which part of the way is flown in a second.</summary>
    private float StartSpin(Vector3 start, Vector3 target)
    {
        if (HasPlayer)
        {
            PlaySound("SFX_flyBy");
            animPlayer!.Action("Play_trapSpin");
        }
        // Farther victims take longer: a distance of 2 takes 0.375 seconds, 4 takes 0.8125 and 6
        // takes 1.25, so the rate for 4 is about 1.23.
        return 1 / Maths.Lerp(0.375f, 1.25f, Maths.InverseLerp(2, 6, Vector3.Distance(start, target)));
    }

    private GameObject? CopySparks(Card victim)
    {
        var effect = victim.cardType == CardType.HazardDynamite ? cardGlobals?.sprinklerFx : cardGlobals?.sparkleFx;
        var copy = SceneHelper.Duplicate(effect, root);
        if (!copy.Exists())
            return null;
        copy.Transform.LocalPosition = Vector3.zero;
        copy.Transform.LocalRotation = Quaternion.identity;
        return copy;
    }

    /// <summary>Answers whether the attacker goes up in sparkles.</summary>
    private bool TakeHit(Card attacker)
    {
        switch (cardType)
        {
            case CardType.HazardMultiLock:
                // The lock itself is not changed here, only sparkles are shown at the attacker;
                // the answer is true even without the particle systems.
                if (GlobalParticleSystems.Inst is { } effects)
                    effects.EmitAt(effects.cardVanishSparkle, attacker.root.Position,
                        attacker.HasPlayer ? attacker.animPlayer!.Transform.Rotation : attacker.root.Rotation);
                return true;
            case CardType.HazardDynamite:
                PlayDynamiteVanish();
                return false;
            case CardType.HazardTrap:
                RemoveHazard_Trap();
                return false;
            default:
                return false;
        }
    }
}
