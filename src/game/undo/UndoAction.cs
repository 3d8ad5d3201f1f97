using System.Collections;
using static UndoInfo;

/// <summary>Takes the newest move back, a frame or a flight at a time.</summary>
public sealed class UndoAction : IUndoAction
{
    /// <summary>A turn of the double stock comes back card by card.</summary>
    private const float SecondCardDelay = 0.2f;

    private readonly UndoPlayFieldCard _playfieldCardUndo = new();
    private readonly UndoDoubleWasteSwap _doubleWasteSwapUndo = new();
    private readonly UndoStockCard _stockCardUndo = new();

    public event Action<UndoInfo> onUndoFlicked = static _ => { };

    public bool IsUndoing { get; private set; }

    public bool DidUse { get; private set; }

    public float LastFlickTime { get; private set; } = float.MinValue;

    private static Lorvane Game => Lorvane.Inst!;

    public void ResetUndoing() => IsUndoing = false;

    public void ResetUsed() => DidUse = false;

    public void Execute() => UpdateMgr.Inst.StartSequence(DoExecute());

    private IEnumerator DoExecute()
    {
        var (game, records) = (Game, Game.GetMyUndoInfos());
        if (records.Count == 0)
            yield break;
        IsUndoing = true;
        yield return new RunAfterCurrentCoroutine(_ => Finish(game));

        CoroutineHandle? move = null;
        var record = records[records.Count - 1];
        var hadTwoCards = record is { undoType: UndoType.Stock, doubleWastePile: true };
        if (hadTwoCards)
        {
            _stockCardUndo.UndoDoubleWaste(record.undoCard!, records.Count - 1, ref move);
            yield return SecondCardDelay;
            if (records.Count == 0)
                yield break;
            record = records[records.Count - 1];
        }
        TakeBack(game, record, records.Count - 1, hadTwoCards, ref move);

        game.UpdateMagicEyeForUndo();
        onUndoFlicked(record);
        var sounds = Services.Of<IJukeboxWrapper>();
        sounds.PlaySFX("SFX_undoUse");
        sounds.PlaySFX("SFX_cardReveal");
        yield return null;

        records.Remove(record);
        LastFlickTime = (float)Clock.Time;
        if (records.Count == 0 && LorvaneWildUI.Inst is { } wild && wild.Exists())
            wild.HideUndoUI();
        if (move is { IsDone: false })
            yield return move;

        DidUse = true;
        LorvaneAnalyticsV2.savedData.totalTimesUndoUsed++;
        LevelAnalyticHelper.SendEventForParams(new UndoLevelEventParams());
    }

    private void TakeBack(Lorvane game, UndoInfo record, int index, bool hadTwoCards, ref CoroutineHandle? move)
    {
        var card = record.undoCard!;
        switch (record.undoType)
        {
            case UndoType.PlayField:
                UpdateBoomerang(game, card, false);
                _playfieldCardUndo.Undo(card, index, ref move);
                break;
            case UndoType.Stock:
                _stockCardUndo.Undo(card, index, ref move, hadTwoCards);
                UpdateBoomerang(game, TopOf(game), true);
                break;
            case UndoType.DoubleWasteSwap:
                _doubleWasteSwapUndo.Undo(card, index, ref move);
                break;
        }
    }

    private void Finish(Lorvane game)
    {
        IsUndoing = false;
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
            tutorials.HideArrow();
        if (game.Exists())
            game.SortWastePile(game.WastePileCards(), game.GetPlayField().wastePilePosition);
    }

    private static Card? TopOf(Lorvane game) => game.WastePileCards().AreEmpty() ? null : game.WastePileCards().TopWasteCard();

    private static void UpdateBoomerang(Lorvane game, Card? card, bool countUp)
    {
        if (card.Exists() && game.IsBoomerangActiveForCurrentLorvaneLevel)
            Locator.Inst.GetService<BoomerangCardCtrl>()?.CheckAndUpdateBoomerangScoreFromUndo(card, countUp);
    }
}
