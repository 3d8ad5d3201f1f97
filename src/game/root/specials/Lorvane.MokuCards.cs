using System.Collections;
using static Card;

/// <summary>A moku card that comes up starts its show.</summary>
public partial class Lorvane
{
    /// <summary>Cards may leave the table by themselves.</summary>
    public bool IsMokuActing => mokuCardCoro is { IsDone: false };

    /// <summary>Answers whether a show has begun.</summary>
    public bool TryActivateMokuCard(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, bool onPlayfield)
    {
        switch (card.cardType)
        {
            case CardType.MokuRed:
                onFlipMokuBlackOrRedToWastePile?.Invoke();
                card.PlayRedCardDisplay();
                return Begin("red_event", DoMokuRedShow(card, wastePileCards, wastePilePosition, doubleWastePile));
            case CardType.MokuBlack:
                onFlipMokuBlackOrRedToWastePile?.Invoke();
                card.PlayBlackCardDisplay();
                return Begin("black_event", DoMokuBlackShow(card, wastePileCards, wastePilePosition, doubleWastePile));
            case CardType.MokuGolden:
                card.PlayMokuGoldenDisplay(PausePlayableCardTimers, ResumePlayableCardTimers);
                if (!onPlayfield)
                    AnnounceHelper("golden_moku_event");
                return false;
            case CardType.MokuBlossom or CardType.MokuPlus3 or CardType.MokuPlus5:
                return BeginBlossom(card, wastePileCards, wastePilePosition);
            case CardType.MokuVolcano:
                onFlipVolcanoCardToWastePile?.Invoke();
                card.PlayVolcanoDisplay();
                return Begin("volcano_event", DoMokuVolcanoShow(card, wastePileCards, wastePilePosition, doubleWastePile));
            case CardType.MokuFire:
                card.PlayFireDisplay();
                return Begin("defroster_event", DoMokuFireShow(card, wastePileCards, wastePilePosition, doubleWastePile),
                    icon: PowerUp.PowerUpType.ASongOfIceAndFire);
            case CardType.MokuWild:
                card.MokuCardReset();
                if (onPlayfield)
                    ShowBanner(Text.Inst.TranslateIfContains("wildcard") + "!!!");
                else
                    HideUndoAndClearUndoCollection();
                return false;
            case CardType.MokuCoins:
                StopMagicEye();
                card.PlayFlowerBlossomDisplay(card.mokuCoinsGO);
                PlaySound("SFX_cardBonus");
                return Begin("plus_coins_event", DoMokuPlusCoinsShow(card, wastePileCards, wastePilePosition));
            default:
                return false;
        }
    }

    private bool BeginBlossom(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        StopMagicEye();
        card.PlayFlowerBlossomDisplay(card.mokuBlossomGO);
        var cardsToAdd = card.cardType == CardType.MokuPlus5 ? 5 : 3;
        ShowBanner(card.cardType == CardType.MokuBlossom && IsHelperCardsExperimentEnabled()
            ? Text.Inst.TranslateIfContains("flower_blossom_event")
            : Text.Inst.TranslateIfContains("plus_cards_event", [cardsToAdd.ToString()]));
        return Begin(DoMokuFlowerBlossomShow(card, wastePileCards, wastePilePosition, cardsToAdd));
    }

    private bool Begin(string banner, IEnumerator show, PowerUp.PowerUpType icon = PowerUp.PowerUpType.None)
    {
        ShowBanner(Text.Inst.TranslateIfContains(banner), icon: icon);
        return Begin(show);
    }

    /// <summary>What a show changes can't be taken back, and nobody may take back its card before it begins.</summary>
    private bool Begin(IEnumerator show)
    {
        HideUndoAndClearUndoCollection();
        mokuCardCoro = UpdateMgr.Inst.StartSequence(show);
        return true;
    }

    private void AnnounceHelper(string banner)
    {
        ShowBanner(Text.Inst.TranslateIfContains(banner));
        HideUndoAndClearUndoCollection();
    }

    private void StopMagicEye()
    {
        if (IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
            PlayerAssist().SetAssistingPlayer(false);
    }
}
