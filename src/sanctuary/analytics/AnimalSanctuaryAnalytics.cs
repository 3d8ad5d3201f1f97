/*
 * Turns what happens in the sanctuary into event objects and passes them to UIAnalyticHelper. Each
 * public method wraps the making of its params object in a lambda and hands it to Send, which runs
 * it at once inside a try. Whatever is thrown while the object is made or sent ends in the HOKU
 * log, under the calling method's name or one given by hand. No state is kept between calls, so
 * the class itself asks for no order. Values often change places between a method and its params
 * constructor, and some counts travel as text made by Number.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using LorvaneEvents;

/// <inheritdoc cref="IAnimalSanctuaryAnalytics"/>
public class AnimalSanctuaryAnalytics : IAnimalSanctuaryAnalytics
{
    public void SanctuaryHudClicked(string source) => Send(() => new SanctuaryMapOpenedParams(source));

    public void SanctuaryCloseClicked() => Send(() => new SanctuaryMapClosedParams());

    public void LockedHabitatClicked(string habitatType, string habitatState) =>
        Send(() => new SanctuaryLockedHabitatClickedParams(habitatType, habitatState));

    /// <summary>
    /// The count goes out as text, so 3 crates become "3". Number runs within the lambda, and so
    /// within Send's try.
    /// </summary>
    public void RescueClicked(int cratesLeft) => Send(() => new SanctuaryClickRescueParams(Number(cratesLeft)));

    /// <summary>
    /// The price stays a whole number of cents, so 499 goes out as 499. The time is already text
    /// when it arrives and is not formatted here.
    /// </summary>
    public void RescuePurchaseClicked(int priceInCents, string timeRemaining) =>
        Send(() => new SanctuaryClickRescueNowParams(priceInCents, timeRemaining));

    public void RescueGreetAnimalClicked(string habitatType, string gender, string animalId) =>
        Send(() => new SanctuaryGreetAnimalParams(habitatType, gender, animalId));

    public void ClickNamingBar() => Send(() => new SanctuaryClickNamingBarParams());

    public void ClickRandomizeName(string nameGenerated) => Send(() => new SanctuaryRandomizeNameParams(nameGenerated));

    /// <summary>
    /// The outcome becomes "True" or "False", with a capital, in any culture. A null name is passed
    /// on as it is.
    /// </summary>
    public void ClickSubmitName(string? nameSubmitted, bool successful) =>
        Send(() => new SanctuarySubmitNameParams(nameSubmitted, successful.ToString()));

    /// <summary>
    /// The order changes here: crates come second in the call but last in the params, and as text.
    /// With 5 paws, 2 crates and 40 kibbles the constructor gets 5, 40, "2".
    /// </summary>
    public void OnSanctuaryQuestCompleted(int paws, int crates, int kibbles) =>
        Send(() => new SanctuaryQuestCompletedParams(paws, kibbles, Number(crates)));

    public void HabitatLeveledUp(string habitatType, string level) => Send(() => new HabitatLeveledUpParams(habitatType, level));

    /// <summary>
    /// Paws and kibbles go out as numbers, the level and the animal count as text. Follow the
    /// constructor's types when adding a value, as both kinds arrive here as int.
    /// </summary>
    public void EnterAnimalHabitat(int paws, int kibbles, string habitatType, int habitatLevel, int numberOfAnimals, string source) =>
        Send(() => new SanctuaryEnterAnimalHabitatParams(paws, kibbles, habitatType, Number(habitatLevel), Number(numberOfAnimals),
            source));

    public void ExitAnimalHabitat(string habitatType) => Send(() => new SanctuaryExitAnimalHabitatParams(habitatType));

    public void ClickExpansionLock(string habitatType, int habitatLevelToUnlockExpansion) =>
        Send(() => new SanctuaryClickExpansionLockParams(habitatType, Number(habitatLevelToUnlockExpansion)));

    /// <summary>
    /// Only the level becomes text; both point values remain numbers. They are neighbours of the
    /// same type, so the compiler would not notice if they were swapped.
    /// </summary>
    public void ClickHabitatMeterButton(string habitatType, int habitatLevel, int habitatPointsForLevelUp, int totalHabitatPoints) =>
        Send(() => new SanctuaryClickHabitatMeterButtonParams(habitatType, Number(habitatLevel), habitatPointsForLevelUp,
            totalHabitatPoints));

    public void ViewHabitatInfoTab(string habitatType, int habitatLevel, string source, int habitatPointsForLevelUp) =>
        Send(() => new SanctuaryViewHabitatInfoTabParams(habitatType, Number(habitatLevel), source, habitatPointsForLevelUp));

    public void ViewReleasedAnimalsTab(string habitatType, int totalNumberOfAnimalsDisplayed) =>
        Send(() => new SanctuaryViewReleasedAnimalTabParams(habitatType, totalNumberOfAnimalsDisplayed));

    /// <summary>
    /// The name given by hand replaces the caller's name in the error log, which then says
    /// SanctuaryClickRename instead of ClickRename. It has no effect on the event itself.
    /// </summary>
    public void ClickRename(string habitatType, string animalID) =>
        Send(() => new SanctuaryClickRenameParams(habitatType, animalID), "SanctuaryClickRename");

    public void ClickCPBonus(string habitatType, string animalID, string happinessMeterLevel) =>
        Send(() => new SanctuaryClickCPBonusParams(habitatType, animalID, happinessMeterLevel), "SanctuaryClickCPBonus");

    public void ClickReturnToWildInactive(string habitatType, string animalID) =>
        Send(() => new SanctuaryClickReturnToWildInactiveParams(habitatType, animalID), "SanctuaryClickReturnToWildInactive");

    public void ClickHappinessMeter(string habitatType, string animalID) =>
        Send(() => new SanctuaryClickHappinessMeterParams(habitatType, animalID), "SanctuaryClickHappinessMeter");

    /// <summary>
    /// A null productId is let through to the params, so a decoration without one is still
    /// reported.
    /// </summary>
    public void ClickDecoInHabitat(string habitatType, string decoId, string? productId, string decoRarity, string slotId) =>
        Send(() => new SanctuaryClickDecoInHabitatParams(habitatType, decoId, productId, decoRarity,
            slotId), "SanctuaryClickDecoInHabitat");

    /// <summary>
    /// Carries the same five values as the other decoration clicks, followed by the state of the
    /// decoration and whether it is owned, both as ready text.
    /// </summary>
    public void PreviewDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId, string decoState,
        string decoOwnedStatus) =>
        Send(() => new SanctuaryPreviewDecoParams(habitatType, decoId, productId, decoRarity, slotId, decoState,
            decoOwnedStatus), "SanctuaryPreviewDeco");

    public void ExitPreview(string habitatType, string decoId, string? productId, string decoRarity, string slotId) =>
        Send(() => new SanctuaryExitPreviewParams(habitatType, decoId, productId, decoRarity, slotId), "SanctuaryExitPreview");

    public void PlaceDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId) =>
        Send(() => new SanctuaryPlaceDecoParams(habitatType, decoId, productId, decoRarity, slotId), "SanctuaryPlaceDeco");

    /// <summary>
    /// The two prices stand side by side as int, paws first and cents second. A swap would compile
    /// and report 300 paws as 300 cents.
    /// </summary>
    public void DecoInventoryChange(int priceInPaws, int priceInCents, string source, string habitatType, string decoId, string? productId,
        string decoRarity, string slotId, int habitatPoints) =>
        Send(() => new SanctuaryDecoInventoryChangeParams(priceInPaws, priceInCents, source, habitatType, decoId, productId, decoRarity,
            slotId, habitatPoints), "SanctuaryDecoInventoryChange");

    public void CollectDeco(string habitatType, string decoId, string? productId, string decoRarity, string slotId,
        int habitatPointsGained) =>
        Send(() => new SanctuaryCollectDecoParams(habitatType, decoId, productId, decoRarity, slotId,
            habitatPointsGained), "SanctuaryCollectDeco");

    /// <summary>
    /// Four counts of the same type follow one another and keep their order on the way to the
    /// params, so only their position tells them apart.
    /// </summary>
    public void DecoInventoryState(string habitatType, int totalDecoCountOwned, int totalHabitatDecoCount, int totalHabitatComingSoonCount,
        int totalHabitatPreviewCount) =>
        Send(() => new SanctuaryDecoInventoryStateParams(habitatType, totalDecoCountOwned, totalHabitatDecoCount,
            totalHabitatComingSoonCount, totalHabitatPreviewCount), "SanctuaryDecoInventoryState");

    /// <summary>
    /// An event name, which may be null, takes the place that productId has in the other decoration
    /// reports. No log name is given, so a failure is logged under DecoEventInfoPopup.
    /// </summary>
    public void DecoEventInfoPopup(string habitatType, string decoId, string? eventName, string decoRarity, string slotId) =>
        Send(() => new SanctuaryDecoEventInfoPopUpParams(habitatType, decoId, eventName, decoRarity, slotId));

    public void GrowYourHabitatFtue() => Send(() => new GrowYourHabitatFtueParams());

    public void LowOnPawsFtue() => Send(() => new LowOnPawsFtueParams());

    public void HabitatScreenFtue() => Send(() => new HabitatScreenFtueParams());

    public void MapScreenFtue() => Send(() => new MapScreenFtueParams());

    public void KibbleIconClicked(string habitatType, int kibbles) => Send(() => new KibbleIconClickedParams(habitatType, kibbles));

    /// <summary>
    /// The source comes last in the call but moves ahead of both amounts in the params, which read
    /// habitat, source, kibbles, paws.
    /// </summary>
    public void EnterKibbleShop(string habitatType, int kibbles, int paws, string source) =>
        Send(() => new EnterKibbleShopParams(habitatType, source, kibbles, paws));

    /// <summary>
    /// The offer moves up to second place, and the three numbers keep their order: kibbles, paws,
    /// then the price in paws.
    /// </summary>
    public void ConfirmToPurchaseKibbles(string habitatType, int kibbles, int paws, string offerId, int pawsPrice) =>
        Send(() => new ConfirmToBuyKibblesParams(habitatType, offerId, kibbles, paws, pawsPrice));

    public void KibbleOfferClicked(string habitatType, string offerId) => Send(() => new KibbleOfferClickedParams(habitatType, offerId));

    /// <summary>
    /// The two last values change places: the call has kibblesLeft before animalsFed, the params
    /// have them the other way round.
    /// </summary>
    public void FeedAllClicked(string habitatType, int kibblesLeft, string animalsFed) =>
        Send(() => new FeedAllClickedParams(habitatType, animalsFed, kibblesLeft));

    /// <summary>
    /// The parameters follow the AnimalReport delegate, so this method can be handed to ReportTo.
    /// The params want another order: gender moves up to second place and growthProgress back
    /// behind rarity. Most neighbours are strings, so a slip among them would compile and mislabel
    /// the data.
    /// </summary>
    public void ClickAnimal(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new SanctuaryClickAnimalParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown), "SanctuaryClickAnimal");

    /// <summary>
    /// Sends SanctuaryConfirmFeedParams, while the similarly named ConfirmToFeedAnimal sends
    /// ConfirmToFeedAnimalParams. The two are separate events and cannot stand in for one another.
    /// </summary>
    public void ConfirmFeed(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new SanctuaryConfirmFeedParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown), "SanctuaryConfirmFeed");

    public void AnimalClickedInFeedingMode(string habitatType, float growthProgress, string animalId, string animalName, string gender,
        string age, string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new ClickedAnimalInFeedingModeParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    public void ConfirmToFeedAnimal(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new ConfirmToFeedAnimalParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    /// <summary>
    /// The age is whatever text the caller passes. ReportTo can override the model's own age, which
    /// helps when the model no longer holds the age to be reported.
    /// </summary>
    public void AnimalGrewUp(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new AnimalGrewUpParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    public void AnimalIsFull(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new AnimalIsFullParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    /// <summary>
    /// Clicking, confirming and cancelling a return carry the same ten values, so only the type of
    /// the params tells the three steps apart.
    /// </summary>
    public void ReturnToWildClicked(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age,
        string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new ClickReturnToWildParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    public void ReturnToWildConfirmed(string habitatType, float growthProgress, string animalId, string animalName, string gender,
        string age, string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new ConfirmToReturnAnimalParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    public void ReturnToWildCanceled(string habitatType, float growthProgress, string animalId, string animalName, string gender,
        string age, string rarity, string happiness, float happinessPercent, double feedCooldown) =>
        Send(() => new CancelReturnAnimalParams(habitatType, gender, animalId, animalName, age, rarity, growthProgress, happiness,
            happinessPercent, feedCooldown));

    public void ConfirmAnimalReturnRewards(string habitatType, string chestId, string animalId) =>
        Send(() => new ConfirmAnimalReturnRewardsParams(habitatType, chestId, animalId));

    /// <summary>
    /// Adds the xp to the three values that ConfirmAnimalReturnRewards sends, so the two reports
    /// can be matched by chest and animal.
    /// </summary>
    public void CollectAnimalReturnRewards(string habitatType, string chestId, string animalId, int xp) =>
        Send(() => new CollectAnimalReturnRewardsParams(habitatType, chestId, animalId, xp));

    /// <summary>
    /// The invariant culture keeps the text the same on every device; some cultures write the minus
    /// sign of a negative number differently.
    /// </summary>
    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>A report that fails must not disturb what it tells of.</summary>
    private static void Send(Func<AbstractBaseEventParams> report, [CallerMemberName] string name = "")
    {
        // The report arrives as a function so that it is made in here. Were the params built by
        // the caller, an exception from their constructor would escape this try and reach the game
        // code.
        try
        {
            // Both steps run before Send returns, so the values captured by the lambda are still
            // those of the call.
            UIAnalyticHelper.SendUIEventForParams(report());
        }
        catch (Exception e)
        {
            // The exception goes into the log and no further, and the event is not tried again.
            // For RescueClicked the text reads "AnimalSanctuaryAnalytics.RescueClicked() - error
            // thrown", as the compiler fills in the name when none is given.
            HOKU.Error($"AnimalSanctuaryAnalytics.{name}() - error thrown", HOKU.Topic.ANIMAL_SANCTUARY, e);
        }
    }
}
