using System.Collections;
using static Card;

/// <summary>A volcano shakes the table and throws cards off it.</summary>
public partial class Lorvane
{
    private const int VolcanoHits = 5;
    private const int MostVolcanoPauses = 40;
    private const int MissesBeforePause = 10;
    private const float VolcanoPause = 0.4f;

    public IEnumerator DoMokuVolcanoShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield return WaitForCardInMotion();
        PauseMagicEyeIfActive();
        yield return Locked(nameof(DoMokuVolcanoShow), static isOn => InGameVolcanoButtonController.volcanoSequenceActive = isOn,
            Erupt(card, new Landing(pile, position, doubleWastePile)));
        onFinishVolcanoShow?.Invoke();
    }

    public bool CardEligibleForVolcanoClearAndClearIfItIs(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile) =>
        !card.IsAboutToBeCleared() && CanClearBecauseABoosterIsNotClearingIt(card)
        && CheckCardClearableHelper(card, pile, position, doubleWastePile, true, true, false);

    public IEnumerator DoCameraShake(float duration)
    {
        const float move = 0.2f, turn = 0.5f;
        onCameraShakeBegin?.Invoke();
        var camera = Camera.Main;
        var particles = camera.Exists() ? seasonalParticles.OrNull() : null;
        var parent = particles?.Parent;
        particles?.SetParent(camera!.Transform, true);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (camera.Exists())
                (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = (Vector3.zero, Quaternion.identity);
            if (particles.Exists())
                particles.SetParent(parent, true);
            onCameraShakeEnd?.Invoke();
        });
        for (var timer = 0f; timer < duration && camera.Exists() && !IsGameEnding;)
        {
            timer += Clock.Delta;
            var left = MathF.Max(0, (duration - timer) / duration);
            camera.Transform.LocalPosition = Within(move * left);
            camera.Transform.LocalEulerAngles = Within(turn * left);
            yield return null;
        }

        static Vector3 Within(float most) => new(Chance.Range(-most, most), Chance.Range(-most, most), Chance.Range(-most, most));
    }

    private IEnumerator Erupt(Card card, Landing landing)
    {
        const float rumble = 1.75f, shake = 3;
        yield return rumble;
        PlaySound("SFX_volcano");
        UpdateMgr.Inst.StartSequence(DoCameraShake(shake));
        if (card.cardType is CardType.Volcano or CardType.MokuVolcano)
            DropFrom(landing, card);
        hazardFlyingService.AboutToStartClearingMultiplePFCards(VolcanoHits);

        HashSet<Card> done = [];
        var (hits, pauses, misses) = (0, 0, 0);
        while (hits < VolcanoHits && HasOthersToHit(card) && !Services.Of<ILastGameHazardDataService>().DynamiteExploded())
        {
            if (HitAny(landing, done) is { } target)
            {
                if (EggStateOf(target) == HazardDinoEgg.DinoEggState.Hatched)
                    yield return VolcanoPause;
                if (CountHit(card, target, landing))
                    hits++;
            }
            else if (++misses < MissesBeforePause)
                continue;
            misses = 0;
            yield return VolcanoPause;
            if (++pauses <= MostVolcanoPauses)
                continue;
            HOKU.Error($"DoMokuVolcanoShow Freeze Detected! cleared {hits}/{VolcanoHits}", HOKU.Topic.SOLITAIRE_GAME);
            break;
        }
        if (hits < VolcanoHits)
            hazardFlyingService.OnUnableToClearExpectedNumberOfPfCards(VolcanoHits - hits);
        EndShow(landing);
    }

    /// <summary>A volcano that lies on the table itself leaves it last.</summary>
    private bool HasOthersToHit(Card volcano) => MustClearCardCount() > (coreGame.PlayfieldCards().PlayfieldContains(volcano) ? 1 : 0);

    /// <summary>Draws one of the open cards, which may withstand.</summary>
    private Card? HitAny(Landing landing, HashSet<Card> eggsDone)
    {
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        if (playable.Count == 0)
            return null;
        var target = playable[Chance.Range(0, playable.Count)];
        if (eggsDone.Contains(target) || !CardEligibleForVolcanoClearAndClearIfItIs(target, landing.Pile, landing.Position, landing.IsSecond))
            return null;
        var egg = EggStateOf(target);
        if (egg is not (null or HazardDinoEgg.DinoEggState.Cracked))
            eggsDone.Add(target);
        if (egg == HazardDinoEgg.DinoEggState.Cracked || target.cardType == CardType.HazardTrap)
            hazardFlyingService.OnPfCardHitButNotCleared(target);
        return target;
    }

    /// <summary>Sharks don't count for a volcano that was paid for.</summary>
    private bool CountHit(Card volcano, Card target, Landing landing)
    {
        var counts = volcano.cardType != CardType.Volcano || target.cardType is not (CardType.HazardShark or CardType.HazardSharkBait);
        if (counts)
            target.SetCardAboutToBeCleared(2);
        SortWastePile(landing.Pile, landing.Position);
        volcano.ClearedPlayFieldCard();
        onCardClearFromVolcano?.Invoke(target);
        return counts;
    }

    private static HazardDinoEgg.DinoEggState? EggStateOf(Card card) =>
        card.cardType == CardType.HazardDinoEgg ? card.hazardDinoEgg?.GetDinoEggState() : null;
}
