/*
 * Decides when the player is praised and with which set of texts. The level methods are called
 * directly and check their conditions at once; the praise for a lucky card hangs on the event for
 * turned stock cards, between Register and Unregister, and checks after a short wait. All of them
 * end in Show, which hands the texts to the view and reports the matching analytics event. Nothing
 * is loaded here: without an existing view the praise is dropped.
 */
using System.Collections;
using static CelebrationAccoladesView.CelebrationAccoladeTextId;
using static LorvaneActiveGameInfo;

/// <summary>Praise for a card or a game well played.</summary>
public interface ICelebrationAccoladesSpawner
{
    void TryShowLevelCompleteAccolade();

    /// <summary>Praises who has just lost the same level.</summary>
    void TryShowWinRecentlyLostAccolade(bool wonGame);

    /// <summary>From here on each card turned from the stock may be the lucky one.</summary>
    void RegisterLuckyCardAccoladeTriggerCheck();

    void UnregisterLuckyCardAccoladeTriggerCheck();

    void TriggerLastCardAccoladeIfShould();
}

public class CelebrationAccoladesSpawner(CelebrationFeatureConfigWrapper _configWrapper, ICelebrationAccoladesAnalytics _analytics,
    ILorvaneLastGameInfo _lastGameInfo, ILorvaneApp _lorvaneApp, IUpdateMgrService _updateMgr) : ICelebrationAccoladesSpawner
{
    /// <summary>The card that was turned has to lie before it is praised.</summary>
    private const float CardTurnSeconds = 0.2f;

    private static readonly CelebrationAccoladesView.CelebrationAccoladeTextId[] Level_Complete_Text_Ids = [incredible, nicelydone, bigwin, wellplayed];
    private static readonly CelebrationAccoladesView.CelebrationAccoladeTextId[] Last_Card_Text_Ids = [luckycard, whatluck, awesome, excellent];
    private static readonly CelebrationAccoladesView.CelebrationAccoladeTextId[] More_Cards_Text_Ids = [youvegotit, brilliant];
    private static readonly CelebrationAccoladesView.CelebrationAccoladeTextId[] Recently_Lost_Text_Ids = [youdidit];

    private static bool IsNormalGame => LorvaneActiveGameInfo.Inst.OrNull()?.ActiveGameType == LorvaneGameType.Normal;

    /// <summary>
    /// The injected app must also implement ILorvaneGameState, or this cast throws.
    /// </summary>
    private ILorvaneGameState GameState => (ILorvaneGameState)_lorvaneApp;

    public void TryShowLevelCompleteAccolade()
    {
        if (_configWrapper.IsInGameAccoladesActive() && IsNormalGame)
            Show(Level_Complete_Text_Ids, _analytics.SendLevelCompleteShowEvent);
    }

    /// <summary>
    /// Must be called while _lastGameInfo still tells of the earlier game, since it compares that
    /// result, track and level with the current ones. A loss on another level or track earns no
    /// praise.
    /// </summary>
    public void TryShowWinRecentlyLostAccolade(bool wonGame)
    {
        if (wonGame && _configWrapper.IsInGameAccoladesActive() && IsNormalGame
            && _lastGameInfo.GetLastNormalLevelResult() == LorvaneLastGameInfo.LevelResult.LOST
            && _lastGameInfo.GetLastTrackAndLevelFinished() is { } last && last.trackId == Lorvane.trackId
            && last.level == _lorvaneApp.GetCurrentLevelId())
            Show(Recently_Lost_Text_Ids, _analytics.SendWinRecentlyLostShowEvent);
    }

    public void RegisterLuckyCardAccoladeTriggerCheck()
    {
        // Takes the handler off first, so registering twice does not praise twice for one card.
        // Removing a handler that is not there does nothing.
        UnregisterLuckyCardAccoladeTriggerCheck();
        _lorvaneApp.onAfterFlipNextStockCardOrCards += TriggerLastCardAccoladeIfShould;
    }

    public void UnregisterLuckyCardAccoladeTriggerCheck() => _lorvaneApp.onAfterFlipNextStockCardOrCards -= TriggerLastCardAccoladeIfShould;

    /// <summary>
    /// Starts the check as a sequence and returns at once; whether there is praise is settled after
    /// the wait.
    /// </summary>
    public void TriggerLastCardAccoladeIfShould() => _updateMgr.StartSequence(DoPraiseLastCard());

    private static void Show(CelebrationAccoladesView.CelebrationAccoladeTextId[] ids, Action report)
    {
        // Leaves before the report as well, so analytics counts no praise that had no view to
        // appear in.
        if (CelebrationAccoladesView.Inst is not { } view || !view.Exists())
            return;
        view.TryShow(ids);
        report();
    }

    private IEnumerator DoPraiseLastCard()
    {
        yield return CardTurnSeconds;
        // Judged after the wait, so the counts are those of the table once the card lies. Exactly
        // one card that must be cleared may be left, and it must be clearable now.
        if (!_configWrapper.IsInGameAccoladesActive() || _lorvaneApp.MustClearCardCount() != 1 || !IsLastMustClearCardClearable())
            yield break;
        // An empty stock means that the last card fits. With stock left there is praise only if
        // more cards were bought in this game: 3 cards left and no purchase show nothing.
        if (GameState.GetStockCardsCount() == 0)
            Show(Last_Card_Text_Ids, _analytics.SendWinOnLastCardShowEvent);
        else if (_lorvaneApp.GetMoreCardsBuyCount() > 0)
            Show(More_Cards_Text_Ids, _analytics.SendWinOnMoreCardsShowEvent);
    }

    /// <summary>
    /// Looks at the first card of the play field and asks with doClear false, as this is only a
    /// question. Multi locks and traps do not count, and a dino egg counts only when cracked; an
    /// egg card without its egg object fails too, since null is not Cracked.
    /// </summary>
    private bool IsLastMustClearCardClearable() =>
        GameState.GetCurrentLevelPlayFieldCards().FirstOrDefault() is Card card && card.Exists()
        && card.cardType is not (Card.CardType.HazardMultiLock or Card.CardType.HazardTrap)
        && (card.cardType != Card.CardType.HazardDinoEgg || card.hazardDinoEgg?.GetDinoEggState() == HazardDinoEgg.DinoEggState.Cracked)
        && _lorvaneApp.CheckCardClearable(card, doClear: false, powerUpClear: false, skipAminDelays: false);
}
