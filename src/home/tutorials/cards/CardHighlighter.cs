using System.Collections;

namespace LorvaneGame.FTUE;

public sealed class CardHighlighter(IUpdateMgrService updateMgr) : ICardHighlighter
{
    private static LorvaneFtueSequenceController Tutorials => LorvaneFtueSequenceController.Inst!;

    private static Lorvane Game => Lorvane.Inst!;

    public CoroutineHandle ShowCardHighlighter(TutorialArrowType type)
    {
        return updateMgr.StartCoroutine(Show());

        IEnumerator Show()
        {
            if (!LorvaneFtueSequenceController.Inst.Exists())
                yield break;
            yield return type switch
            {
                TutorialArrowType.PlayablePFCards => HighlightPlayablePFCards(),
                TutorialArrowType.PlayablePFCardsNoArrow => HighlightPlayablePFCardsNoArrow(),
                TutorialArrowType.StockCards => HighlightStockCards(),
                TutorialArrowType.WildCard => HighlightWildCards(),
                TutorialArrowType.Undo => HighlightUndo(),
                _ => CoroutineHandle.COMPLETEDCOROUTINE,
            };
        }
    }

    public CoroutineHandle HighlightPlayablePFCards()
    {
        return updateMgr.StartCoroutine(Highlight());

        static IEnumerator Highlight()
        {
            if (!PointAtWaste())
                yield break;
            foreach (var card in Game.PlayfieldCards().GetPlayableCards().ToArray())
                if (Game.CheckCardClearable(card, false, false, false))
                    Tutorials.ShowArrow(card, true, true);
            yield return Until(Tutorials.Await(PlayerMove.ClearedCard, PlayerMove.TurnedStock));
        }
    }

    public CoroutineHandle HighlightPlayablePFCardsNoArrow()
    {
        return updateMgr.StartCoroutine(Highlight());

        static IEnumerator Highlight()
        {
            var table = Game.GetPlayField();
            FrameMatches(Game.WastePileCards(), table.wastePilePosition, false);
            if (Game.IsDoubleWasteEnabled())
                FrameMatches(Game.WastePileTwoCards(), table.wastePileTwoPosition, true);
            yield return Until(Tutorials.Await(PlayerMove.ClearedCard, PlayerMove.TurnedStock));
        }
    }

    public CoroutineHandle HighlightStockCards()
    {
        return updateMgr.StartCoroutine(Highlight());

        static IEnumerator Highlight()
        {
            if (!PointAtWaste() || !Game.StockCards().NextStockCardExists())
                yield break;
            Tutorials.ShowArrow(Game.StockCards().NextStockCard()!, true, true);
            yield return Until(Tutorials.Await(PlayerMove.TurnedStock));
        }
    }

    public CoroutineHandle HighlightWildCards()
    {
        return updateMgr.StartCoroutine(Highlight());

        static IEnumerator Highlight()
        {
            if (!Game.HasWildCards() || !PointAtWaste())
                yield break;
            if (Game.myWildCards.Count <= Game.nextWildIndex || !Game.myWildCards[Game.nextWildIndex].Exists())
            {
                HOKU.Error("Wild Card Arrow Tutorial Error!", HOKU.Topic.FTUE);
                yield break;
            }
            Tutorials.ShowArrow(Game.myWildCards[Game.nextWildIndex], true, true);
            yield return Until(Tutorials.Await(PlayerMove.PlayedWild, PlayerMove.TurnedStock));
        }
    }

    public CoroutineHandle HighlightUndo()
    {
        return updateMgr.StartCoroutine(Highlight());

        static IEnumerator Highlight()
        {
            if (LorvaneWildUI.Inst is not { } buttons || !buttons.Exists())
                yield break;
            Tutorials.ShowArbitraryArrow(buttons.GetUndoButtonPosition());
            yield return Until(Tutorials.Await(PlayerMove.TookBack));
        }
    }

    private static bool PointAtWaste()
    {
        if (Game.WastePileCards().AreEmpty())
            return false;
        Tutorials.ShowArrow(Game.WastePileCards().TopWasteCard()!, false, true);
        return true;
    }

    private static void FrameMatches(CoreGame.WastePileCards pile, Vector3 position, bool isSecond)
    {
        var hasMatch = false;
        foreach (var card in Game.PlayfieldCards().GetPlayableCards().ToArray())
            if (Game.CheckCardClearableHelper(card, pile, position, isSecond, false, false, false))
            {
                hasMatch = true;
                Tutorials.ShowArrow(card, true, false);
            }
        if (hasMatch && pile.AreNotEmpty())
            Tutorials.ShowArrow(pile.TopWasteCard()!, false, true);
    }

    /// <summary>The player's move takes all frames and arrows down.</summary>
    private static IEnumerator Until(Func<bool> hasMoved)
    {
        while (LorvaneFtueSequenceController.Inst.Exists() && !hasMoved())
            yield return null;
        LorvaneFtueSequenceController.Inst.OrNull()?.HideArrow();
    }
}
