/*
 * Works out the texts, numbers and pictures of a habitat's info panel and pushes them into the
 * view. One call of Init does it all: it reads the habitat from the manager, then fills in the
 * levels, the next unlock, the XP and a line for each adult rarity. Nothing is kept between calls
 * and no changes are listened for, so newer values need another Init.
 */
using System.Globalization;
using AdultRarity = AnimalSanctuaryAnimalModel.AdultRarity;

public interface IAnimalHabitatInfoController
{
    void Init(string habitatType);
}

public sealed class AnimalHabitatInfoController(IAnimalHabitatInfoView view, IAnimalSanctuaryManager manager, ITextWrapper text, ICustomLogger logger,
    IRewardCfgDB rewardCfgDb, IRewardVisualCfg rewardVisualCfg) : IAnimalHabitatInfoController
{
    /// <summary>
    /// An unknown habitat is logged and leaves the view as it was.
    /// </summary>
    public void Init(string habitatType)
    {
        if (manager.GetHabitat(habitatType) is not { } habitat)
        {
            logger.ErrorLog("AnimalHabitatInfoController.Init() - habitat model could not be found for " + habitatType);
            return;
        }
        var (level, next) = (habitat.HabitatLevel, manager.GetNextHabitatLevel(habitatType));
        view.SetHabitatLevel(Number(level));
        view.SetHabitatName(text.TranslateIfContains("as_habitat", [text.HabitatName(habitatType)]));
        view.SetLevelProgress(manager.GetHabitatLevelProgress(habitatType));
        view.SetHabitatCurrentLevel(text.TranslateIfContains("as_level", [Number(level)]));
        view.SetHabitatNextLevel(text.TranslateIfContains("as_level", [Number(next)]));
        SetNextUnlockInfo(habitat, next);
        SetXpInfo(habitat);
        foreach (var rarity in Enum.GetValues<AdultRarity>())
            view.SetRarityXPInfo(rarity, Number(manager.GetAnimalXpByRarity(habitatType, rarity)), RewardOf(habitatType, rarity));
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    private void SetNextUnlockInfo(IAnimalSanctuaryHabitatModel habitat, int next)
    {
        var type = habitat.HabitatType;
        // At the top level there is nothing to announce, so the text is emptied and no reward is
        // listed.
        if (manager.ReachedMaxLevel(type))
        {
            view.SetNextLevelInfo("");
            return;
        }
        view.SetNextLevelInfo(text.TranslateIfContains("as_next_level_unlock", [Number(next)]));
        // The gain is the difference between the two levels' limits, a missing config counting as
        // 0. Limits of 4 and 6 give "+2"; equal limits list nothing.
        var extra = (manager.GetUnlockConfig(type, next)?.MaxAnimals ?? 0) - (manager.GetUnlockConfig(type, habitat.HabitatLevel)?.MaxAnimals ?? 0);
        if (extra < 1)
            return;
        if (manager.GetResourceCfgById("animal_capacity")?.Sprite is { } sprite)
            view.CreateNextLevelRewardListItem(string.Create(CultureInfo.InvariantCulture, $"+{extra} \n"), sprite);
        else
            logger.ErrorLog("AnimalHabitatInfoController.SetNextUnlockInfo() - sprite is null for animal_capacity resourcecfg");
    }

    private void SetXpInfo(IAnimalSanctuaryHabitatModel habitat)
    {
        var (type, level) = (habitat.HabitatType, habitat.HabitatLevel);
        // Progress counts from the previous requirement. At level 3, with 100 required for level
        // 2, 250 for level 3 and a balance of 160, the text is "60/150". At level 1 and at the top
        // level the whole balance counts.
        var floor = level < 2 || manager.ReachedMaxLevel(type) ? 0 : manager.GetXpRequiredForHabitatLevel(type, level - 1);
        var (have, need) = (habitat.XpBalance - floor, manager.GetXpRequiredForHabitatLevel(type, level) - floor);
        // With nothing left to earn the balance stands on both sides, as in "900/900".
        view.SetXpInfo(string.Create(CultureInfo.InvariantCulture, $"{have}/{(need == 0 ? have : need)}"));
    }

    /// <summary>
    /// Null as soon as the benefits, the reward or its visual config is missing; the view then
    /// keeps the picture it has.
    /// </summary>
    private Sprite? RewardOf(string habitatType, AdultRarity rarity) =>
        manager.GetHabitatRewardByAnimalRarity(habitatType, rarity.ToString()) is { } benefits
        && rewardCfgDb.GetSingleReward(benefits.ReleaseRewardChestId) is { } reward ? rewardVisualCfg.GetConfig(reward)?.Sprite : null;
}
