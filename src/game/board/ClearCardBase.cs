/*
 * Carries out a clear for basic cards, traps, dynamite, big waves, ice and totem locks. Each
 * hazard handler switches input off under its own source name, calls Hit to spend a waste card,
 * throw the boomerang or do neither, and finishes in a continuation that switches input on again
 * and goes on with the card and the streak bonus. Input stays off until that continuation runs, so
 * a new path through Hit has to call it. The basic card needs no such wait and does everything in
 * one go.
 */
namespace CoreGame;

/// <summary>Clears one kind of card once the rules have allowed it.</summary>
public abstract class ClearCardBase(ILorvaneApp lorvaneApp)
{
    protected readonly ILorvaneApp lorvaneApp = lorvaneApp;

    /// <summary>A hazard has its waste card thrown at it first; a booster needs none.</summary>
    protected void Hit(in CardClear clear, Action onContinue, Action<CardClear> throwBoomerang)
    {
        // The booster is asked first, so a clear with both flags set throws no boomerang. Its
        // continuation runs before Hit returns; in the other cases the callback is handed on, and
        // code after Hit can't count on it having run.
        if (clear.PowerUpClear)
            onContinue();
        else if (clear.UsesBoomerang)
            throwBoomerang(clear);
        else
            lorvaneApp.GetRidOfWastePileCard(clear.Pile, clear.PilePosition, clear.DoubleWastePile, clear.Card,
                new Card.PlayDropTopWasteAnimResults(), onContinue);
    }

    /// <summary>
    /// The clear comes back as the lambda's parameter because C# doesn't let a lambda capture an in
    /// parameter. The Clear methods that capture theirs take it by value for the same reason.
    /// </summary>
    protected void Hit(in CardClear clear, Action onContinue) => Hit(clear, onContinue, throwing =>
        lorvaneApp.StartBoomerangSequence_DelayedContinueCallback(throwing.Card, throwing.Pile, throwing.PilePosition,
            throwing.Boomerang, onContinue));

    /// <summary>
    /// TopWasteCard logs an error for an empty pile, so the pile is checked first.
    /// </summary>
    protected static Card? TopOf(WastePileCards pile) => pile.AreNotEmpty() ? pile.TopWasteCard() : null;
}

public class ClearBasicCard(ILorvaneApp lorvaneApp) : ClearCardBase(lorvaneApp)
{
    public void Clear(in CardClear clear, Action calculateAndAwardStreakBonusWithUndoInfo)
    {
        if (clear.UsesBoomerang)
            lorvaneApp.StartBoomerangSequence(clear.Card, clear.Pile, clear.PilePosition, clear.Boomerang);
        else
            lorvaneApp.ClearCardFromPFToWastePile(clear.Card, clear.Pile, clear.PilePosition);
        calculateAndAwardStreakBonusWithUndoInfo();
    }
}

/// <summary>The waste card springs the trap and the card stays, unless the golden moku takes both.</summary>
public class ClearHazardTrap(ILorvaneApp lorvaneApp) : ClearCardBase(lorvaneApp)
{
    private const string INPUT_SOURCE = "CheckCardClearable:HazardTrap";

    public void Clear(CardClear clear, Action calculateAndAwardStreakBonus)
    {
        lorvaneApp.CheckInputOff(INPUT_SOURCE);
        // Read before Hit, which may spend this card; in the continuation another one could be on
        // top.
        var usedCard = TopOf(clear.Pile);
        if (clear.PowerUpClear)
            clear.Card.RemoveHazard_Trap();
        Hit(clear, () =>
        {
            lorvaneApp.CheckInputOn(INPUT_SOURCE);
            // With a golden moku on top and no booster, the card goes to the waste pile as well.
            // With a booster the trap has been removed above and the card stays, whatever lies on
            // top.
            if (!clear.PowerUpClear && ClearedWithGoldenMoku(usedCard))
                lorvaneApp.ClearCardFromPFToWastePile(clear.Card, clear.Pile, clear.PilePosition);
            calculateAndAwardStreakBonus();
            lorvaneApp.CheckGameOver(true, false);
        });
    }

    private static bool ClearedWithGoldenMoku(Card? usedCard) => usedCard is { cardType: Card.CardType.MokuGolden };
}

public class ClearHazardDynamite(ILorvaneApp lorvaneApp) : ClearCardBase(lorvaneApp)
{
    private const string INPUT_SOURCE = "CheckCardClearable:HazardDynamite";

    public void Clear(CardClear clear, Action calculateAndAwardStreakBonus)
    {
        // Done before Hit, since the continuation may come later.
        clear.Card.StopDynamiteFromExploding();
        lorvaneApp.CheckInputOff(INPUT_SOURCE);
        // The boomerang sequence takes two callbacks, so dynamite brings its own throw instead of
        // the default one with a single continuation.
        Hit(clear, AfterHit, throwing => lorvaneApp.StartBoomerangSequence(throwing.Card, throwing.Pile, throwing.PilePosition, throwing.Boomerang,
            AfterHit, () => lorvaneApp.ProcessBombInteractionCallbackDelayed(throwing.Card)));

        void AfterHit()
        {
            lorvaneApp.CheckInputOn(INPUT_SOURCE);
            // The last argument is true only if a boomerang was really thrown: with both flags
            // set, Hit has let the booster go first, and this gives false.
            lorvaneApp.ProcessBombInteractionCallback(clear.Card, calculateAndAwardStreakBonus, clear.UsesBoomerang && !clear.PowerUpClear);
        }
    }
}

public class ClearHazardBigWave(ILorvaneApp lorvaneApp, IJukeboxWrapper jukebox) : ClearCardBase(lorvaneApp)
{
    private const string INPUT_SOURCE = "CheckCardClearable:HazardBigWave";

    public void Clear(CardClear clear, Action calculateAndAwardStreakBonus)
    {
        lorvaneApp.CheckInputOff(INPUT_SOURCE);
        clear.Card.SetHazardClearedToTrue();
        Hit(clear, () =>
        {
            lorvaneApp.CheckInputOn(INPUT_SOURCE);
            lorvaneApp.ClearCardFromPFToWastePile(clear.Card, clear.Pile, clear.PilePosition);
            jukebox.PlaySFX("SFX_bigwave_clear");
            clear.Card.ResetSpecialCardAnim();
            calculateAndAwardStreakBonus();
            lorvaneApp.CheckGameOver(false, false);
        });
    }
}

/// <summary>A wild card melts the ice and takes the card; any other card that fits is only spent on it.</summary>
public class ClearHazardIce(ILorvaneApp lorvaneApp) : ClearCardBase(lorvaneApp)
{
    private const string INPUT_SOURCE = "CheckCardClearable:HazardIce";

    public void Clear(CardClear clear, Action calculateAndAwardStreakBonus)
    {
        lorvaneApp.CheckInputOff(INPUT_SOURCE);
        // Both the match and the removal of the ice come before Hit, while the waste card is still
        // on top.
        var isWild = TopOf(clear.Pile) is { } top && CardClearLogic.IsWildWasteCardHazardIceMatch(top, clear.Card);
        var clearWithoutFireCard = clear.PowerUpClear || isWild;
        if (clearWithoutFireCard)
            clear.Card.RemoveHazard_IceTrap();
        // Only a wild card keeps the boomerang. With UsesBoomerang true, isWild false and no
        // booster, Hit gets false and spends the top waste card, and the iced card stays on the
        // board.
        Hit(clear with { UsesBoomerang = clear.UsesBoomerang && isWild }, () =>
        {
            lorvaneApp.CheckInputOn(INPUT_SOURCE);
            if (clearWithoutFireCard)
                lorvaneApp.ClearCardFromPFToWastePile(clear.Card, clear.Pile, clear.PilePosition);
            calculateAndAwardStreakBonus();
            lorvaneApp.CheckGameOver(true, false);
        });
    }
}

/// <summary>Opens locks of a totem. Whatever fails, input comes back.</summary>
public class ClearMultiLock(ILorvaneApp lorvaneApp) : ClearCardBase(lorvaneApp)
{
    private const string INPUT_SOURCE = "CheckCardClearable:HazardMultiLock";

    public void Unlock(CardClear clear, List<int> unlockableIndexes, Action calculateAndAwardStreakBonus)
    {
        // Made anew for each unlock, because its Off and On work only once.
        var input = new ClearInputManager(lorvaneApp, INPUT_SOURCE);
        try
        {
            input.Off();
            // The color has to be taken before Hit spends the card. An empty pile gives None.
            var color = TopOf(clear.Pile)?.GetCardColorType() ?? Card.ColorType.None;
            Hit(clear, () => AfterUI(color), throwing =>
                lorvaneApp.StartBoomerangSequence(throwing.Card, throwing.Pile, throwing.PilePosition, throwing.Boomerang, () => AfterUI(color)));
        }
        catch (Exception e)
        {
            // Reached if starting the hit throws. Should AfterUI have run already, its finally has
            // switched input on, and this second call does nothing.
            input.On();
            HOKU.Error("ClearMultiLock.Unlock (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
        }

        void AfterUI(Card.ColorType color)
        {
            try
            {
                clear.Card.Totem_Unlocks(unlockableIndexes, color);
                calculateAndAwardStreakBonus();
            }
            catch (Exception e)
            {
                HOKU.Error("ClearMultiLock.AfterUI (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
            }
            finally
            {
                input.On();
            }
        }
    }
}
