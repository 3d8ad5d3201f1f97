/*
 * Chooses and sets the materials for the front, the back and the back icon of a card. The setters
 * go through SetFront or SetBack, which look up the type in cardGlobals, replace a default look by
 * the player's chosen one, ask for missing downloads and assign the material. If there is none,
 * they try the Normal type once. The flags bonusCard and specialCardBack remember a special look,
 * so that switching it off repaints only a card that had it.
 */
using static CardGlobals;

/// <summary>The looks of a card's two sides.</summary>
public partial class Card
{
    public void SetCardFrontFromCardType(ExCardType displayCardType, bool isInactive) => SetFront(displayCardType, isInactive, true);

    public void SetCardBackFromCardType(ExCardType displayCardType, bool isInactive) => SetBack(displayCardType, isInactive, true);

    public void SetNormalCard()
    {
        UpdateCardFrontNormalTexture();
        UpdateCardBackNormalTexture();
    }

    public void UpdateCardFrontNormalTexture() => SetCardFrontFromCardType(ExCardType.Normal, false);

    public void UpdateCardBackNormalTexture() => UpdateCardBackTexture(ExCardType.Normal);

    public void UpdateCardBackTexture(ExCardType type) => SetCardBackFromCardType(type, false);

    /// <summary>What the player chose.</summary>
    public ExCardType GetNormalCardFrontType() => Services.Of<ICardFrontManager>().GetCurrentCardFrontTextureType(cardGlobals!, eventCfg);

    public ExCardType GetNormalCardBackType()
    {
        var backs = Services.Of<ICardBackManager>();
        // The event's back is handed over first, because the manager's answer in the next line may
        // depend on it.
        backs.SetSeasonalEventCardBackType(cardGlobals!.GetSeasonalEventCardBackThemeType(eventCfg, false));
        return backs.GetCurrentCardBackTextureType();
    }

    public void SetBonusCard(bool enable)
    {
        if (enable)
        {
            UpdateCardBackTexture(ExCardType.Bonus);
            SetCardFrontFromCardType(ExCardType.Bonus, false);
        }
        else if (bonusCard)
            SetNormalCard();
        // Set last, because the test above needs the old value; CachedCards passes over cards with
        // this flag when it changes the backs.
        bonusCard = enable;
    }

    /// <summary>
    /// Switching off a card that lacks the special back paints nothing, so another look it may have
    /// survives the call.
    /// </summary>
    public void SetVuruCardBack(bool enable)
    {
        if (enable)
            UpdateCardBackTexture(ExCardType.Vuru);
        else if (specialCardBack)
            SetNormalCard();
        specialCardBack = enable;
    }

    /// <summary>
    /// A hidden card gives nothing away, even if it is a mystery. Otherwise the cast carries the
    /// number of cardType over, so ExCardType needs the same number for each kind used here.
    /// </summary>
    public void SetMokuCardBack(bool mystery, bool hidden) =>
        UpdateCardBackTexture(hidden ? ExCardType.Normal : mystery ? ExCardType.Mystery : (ExCardType)cardType);

    public void SetCardBackForPowerStreak(CardType cardType, bool isExtraStockCard)
    {
        // The listed kinds come before isExtraStockCard: an extra MokuRed gets MokuRedPowerStreak,
        // and only an unlisted kind gets ExtraCardPowerStreak. The parameter hides the card's own
        // cardType.
        ExCardType? back = cardType switch
        {
            CardType.MokuRed => ExCardType.MokuRedPowerStreak,
            CardType.MokuBlack => ExCardType.MokuBlackPowerStreak,
            CardType.MokuBlossom => ExCardType.MokuBlossomPowerStreak,
            CardType.MokuVolcano => ExCardType.MokuVolcanoPowerStreak,
            CardType.MokuWild => ExCardType.MokuWildPowerStreak,
            CardType.SplitCard => ExCardType.SplitCardPowerStreak,
            _ when isExtraStockCard => ExCardType.ExtraCardPowerStreak,
            _ => null,
        };
        if (back is { } type)
            UpdateCardBackTexture(type);
        else
            HOKU.Error($"Card::SetCardBackForPowerStreak() - cardType {cardType} not accounted for and isExtraStockCard is false",
                HOKU.Topic.POWER_STREAK);
        // Comes after the back is set, because SetBackIcon returns the icon to its default scale.
        if (backIconRenderer.Exists())
            backIconRenderer.Transform.LocalScale = _powerStreakIconScale;
    }

    private void SetFront(ExCardType type, bool isInactive, bool mayFallBack)
    {
        if (!cardGlobals.Exists() || !frontRenderer.Exists())
            return;
        var look = cardGlobals.GetCardTypeData(type);
        // A front equal to the default stands for the player's choice, so the look is taken from
        // that type instead.
        if (look.FrontEquals(cardGlobals.defaultCardTypeData))
            look = cardGlobals.GetCardTypeData(GetNormalCardFrontType());
        FetchIfMissing(look, type);
        // The second try passes false for mayFallBack, which ends the recursion; if Normal has no
        // material either, the old one stays.
        if (look.GetFrontMaterial(cardGlobals, isInactive) is { } material)
            frontRenderer.Material = material;
        else if (mayFallBack)
            SetFront(ExCardType.Normal, isInactive, false);
    }

    private void SetBack(ExCardType type, bool isInactive, bool mayFallBack)
    {
        if (!cardGlobals.Exists())
            return;
        var look = cardGlobals.GetCardTypeData(type);
        if (look.BackEquals(cardGlobals.defaultCardTypeData))
            look = cardGlobals.GetCardTypeData(GetNormalCardBackType());
        FetchIfMissing(look, type);
        if (backRenderer.Exists())
        {
            if (look.GetBackMaterial(cardGlobals, isInactive) is not { } material)
            {
                HOKU.Error($"Card.SetCardBackFromCardType() - material for {type} is null", HOKU.Topic.MISC);
                if (mayFallBack)
                    SetBack(ExCardType.Normal, isInactive, false);
                // The retry has set its own icon; going on would put the failed type's icon over
                // it.
                return;
            }
            backRenderer.Material = material;
        }
        SetBackIcon(look.backIconMaterial);
    }

    private void SetBackIcon(Material? icon)
    {
        if (!backIconRenderer.Exists())
            return;
        backIconRenderer.GameObject.SetActive(icon.Exists());
        if (!icon.Exists())
            return;
        backIconRenderer.Material = icon;
        // Undoes the scale that SetCardBackForPowerStreak may have left.
        backIconRenderer.Transform.LocalScale = _backIconRendererDefaultScale;
    }

    /// <summary>The download ends later; this time the card is drawn with what is there.</summary>
    private static void FetchIfMissing(CardTypeData look, ExCardType type)
    {
        if (!look.ShouldBeSideloaded() || look.HasMaterialsLoaded() || Locator.Inst.GetService<IUpdateMgrService>() == null)
            return;
        HOKU.Warn($"Card.SetCardBackFromCardType() - material for {type} was not yet loaded. Will try to load now...", HOKU.Topic.MISC);
        Services.Of<ICardGraphicsSideloadingController>().TryLoadAllCardGraphicsConfigsByCardTypeData(look, false);
    }
}
