/// <summary>Collects a fruit as soon as no card lies on it.</summary>
public interface IMokuBarGameFruitCardCollection
{
    void RegisterPlayfieldCardClickEvent();

    void UnregisterPlayfieldCardClickEvent();
}

public sealed class MokuBarGameFruitCardCollection(ILorvaneApp _lorvaneApp, ILorvaneBoosterActivation _boosters, IMokuBarFloatingTextSpawner _floatingText,
    IMokuBarGameFruitCardsList _fruitCards, IMokuBarInventorySyncService _inventory, IMokuBarResultsController _results)
    : IMokuBarGameFruitCardCollection
{
    public void RegisterPlayfieldCardClickEvent()
    {
        // Removing the handlers first keeps a repeated registration from handling one cleared card
        // twice.
        UnregisterPlayfieldCardClickEvent();
        _lorvaneApp.playfieldCardClicked += OnCardClicked;
        _lorvaneApp.onCardClearFromVolcano += Uncover;
    }

    public void UnregisterPlayfieldCardClickEvent()
    {
        _lorvaneApp.playfieldCardClicked -= OnCardClicked;
        _lorvaneApp.onCardClearFromVolcano -= Uncover;
    }

    private void OnCardClicked(bool isCleared, Card card)
    {
        if (isCleared)
            Uncover(card);
    }

    private void Uncover(Card card)
    {
        // Relies on the cleared card having already left the fruit's covering list. A fruit below
        // two cards is passed over at the first and collected at the second.
        if (card.cardsCoveredByThisCard.Count == 0 || card.cardsCoveredByThisCard[0] is not MokuBarGameFruitCard { IsUncovered: true, IsRealFruit: true, collected: false } fruit)
            return;
        // Copied so that the arrival callback need not read the card, which may be gone by then.
        var type = fruit.ingredientType;
        fruit.FlyTo(() => HudBottomController.Inst.OrNull()?.mokuBarInventoryBtn.OrNull()?.Transform.Position ?? default, () => _floatingText.TryShowFruitPlusOneFloatingText(type));
        // This call also marks the fruit as collected, so it must run once, with the one map
        // serving both inventory and results. A second call would return an empty map. Trash space
        // that came free earlier is counted in it too.
        var free = _fruitCards.GetUncoveredIngredientsAsCountMap();
        _inventory.UpdateInventoryStorageFromIngredientMap(free);
        _results.InitializeUncoveredFruitCardsForResults(free);
        (_lorvaneApp.GetGameHud as IMokuBarGameHud)?.UpdateFruitsLeft();
        _boosters.HideUndoAndClearUndoCollection();
    }
}
