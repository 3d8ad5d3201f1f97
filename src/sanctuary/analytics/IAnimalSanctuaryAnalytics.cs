/// <summary>Reports what players do in the sanctuary.</summary>
public interface IAnimalSanctuaryAnalytics
{
    /// <summary>
    /// The source is free text that reaches the event unchanged, so a new spelling shows up there
    /// as a new source.
    /// </summary>
    void SanctuaryHudClicked(string source);

    void SanctuaryCloseClicked();

    void LockedHabitatClicked(string habitatType, string habitatState);

    void RescueClicked(int cratesLeft);

    /// <summary>
    /// The price is in whole cents, so an amount of 4.99 is passed as 499.
    /// </summary>
    void RescuePurchaseClicked(int priceInCents, string timeRemaining);

    void RescueGreetAnimalClicked(string habitatType, string gender, string animalId);

    void ClickNamingBar();

    void ClickRandomizeName(string nameGenerated);

    /// <summary>
    /// The name may be null, so an attempt without one can be reported too, with successful telling
    /// how it ended.
    /// </summary>
    void ClickSubmitName(string? nameSubmitted, bool successful);

    /// <summary>
    /// Crates stand between paws and kibbles here, while EnterAnimalHabitat has paws and kibbles
    /// next to each other. As they are all int, named arguments guard against a mix-up.
    /// </summary>
    void OnSanctuaryQuestCompleted(int paws, int crates, int kibbles);

    /// <summary>
    /// The level is text here, unlike the int habitatLevel of the other reports, so the caller has
    /// to format it.
    /// </summary>
    void HabitatLeveledUp(string habitatType, string level);

    void EnterAnimalHabitat(int paws, int kibbles, string habitatType, int habitatLevel, int numberOfAnimals, string source);

    void ExitAnimalHabitat(string habitatType);

    void ClickExpansionLock(string habitatType, int habitatLevelToUnlockExpansion);

    void ClickHabitatMeterButton(string habitatType, int habitatLevel, int habitatPointsForLevelUp, int totalHabitatPoints);

    void ViewHabitatInfoTab(string habitatType, int habitatLevel, string source, int habitatPointsForLevelUp);

    void ViewReleasedAnimalsTab(string habitatType, int totalNumberOfAnimalsDisplayed);

    void ClickRename(string habitatType, string animalID);

    void ClickCPBonus(string habitatType, string animalID, string happinessMeterLevel);

    void ClickReturnToWildInactive(string habitatType, string animalID);

    void ClickHappinessMeter(string habitatType, string animalID);

    /// <summary>
    /// The product may be null, but the habitat, decoration, rarity and slot are expected in this
    /// and the other decoration reports.
    /// </summary>
    void ClickDecoInHabitat(string habitatType, string decoId, string? productId, string decoRarity, string slotId);

    void PreviewDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId, string decoState,
        string decoOwnedStatus);

    void ExitPreview(string habitatType, string decoId, string? productId, string decoRarity, string slotId);

    void PlaceDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId);

    /// <summary>
    /// Both prices are always passed, paws before cents, so a caller has to give a number even for
    /// the currency that was not used.
    /// </summary>
    void DecoInventoryChange(int priceInPaws, int priceInCents, string source, string habitatType, string decoId, string? productId,
        string decoRarity, string slotId, int habitatPoints);

    void CollectDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId, int habitatPointsGained);

    /// <summary>
    /// The counts come in the order owned, all in the habitat, coming soon, preview. The compiler
    /// cannot tell them apart.
    /// </summary>
    void DecoInventoryState(string habitatType, int totalDecoCountOwned, int totalHabitatDecoCount, int totalHabitatComingSoonCount,
        int totalHabitatPreviewCount);

    void DecoEventInfoPopup(string habitatType, string decoId, string? eventName, string decoRarity, string slotId);

    void GrowYourHabitatFtue();

    void LowOnPawsFtue();

    void HabitatScreenFtue();

    void MapScreenFtue();

    void KibbleIconClicked(string habitatType, int kibbles);

    /// <summary>
    /// Kibbles come before paws here, the reverse of EnterAnimalHabitat.
    /// </summary>
    void EnterKibbleShop(string habitatType, int kibbles, int paws, string source);

    /// <summary>
    /// The paws and the price are separate values: with 500 paws in hand and an offer at 120, pass
    /// 500 and 120, not the difference.
    /// </summary>
    void ConfirmToPurchaseKibbles(string habitatType, int kibbles, int paws, string offerId, int pawsPrice);

    void KibbleOfferClicked(string habitatType, string offerId);

    /// <summary>
    /// The animals fed are a single text, so a caller that has fed several must join them first.
    /// </summary>
    void FeedAllClicked(string habitatType, int kibblesLeft, string animalsFed);

    /// <summary>
    /// From here to ReturnToWildCanceled the methods share the signature of AnimalReport and can be
    /// handed to ReportTo. Changing the parameters of one breaks that use, so change the delegate
    /// and all of them together.
    /// </summary>
    void ClickAnimal(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age, string rarity,
        string happiness, float happinessPercent, double feedCooldown);

    void ConfirmFeed(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age, string rarity,
        string happiness, float happinessPercent, double feedCooldown);

    void AnimalClickedInFeedingMode(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void ConfirmToFeedAnimal(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void AnimalGrewUp(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void AnimalIsFull(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    /// <summary>
    /// The return to the wild is reported in steps: this click first, then either the confirmation
    /// or the cancellation.
    /// </summary>
    void ReturnToWildClicked(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void ReturnToWildConfirmed(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void ReturnToWildCanceled(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown);

    void ConfirmAnimalReturnRewards(string habitatType, string chestId, string animalId);

    /// <summary>
    /// Pass the same chest and animal as to ConfirmAnimalReturnRewards, or the two reports cannot
    /// be linked.
    /// </summary>
    void CollectAnimalReturnRewards(string habitatType, string chestId, string animalId, int xp);
}
