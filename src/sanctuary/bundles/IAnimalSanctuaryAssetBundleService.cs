/// <summary>Knows the names of all that shows animals and decorations, loads it, and lets it go again.</summary>
public interface IAnimalSanctuaryAssetBundleService
{
    /// <summary>The callback gets none where there is no such template.</summary>
    void GetDecoIconAsync(string bundleName, string prefabName, Action<AnimalSanctuaryDecoIconView?>? callback);

    /// <inheritdoc cref="GetDecoIconAsync"/>
    void GetDecoAsync(string bundleName, string prefabName, Action<AnimalHabitatDecoView?>? callback);

    /// <inheritdoc cref="GetDecoIconAsync"/>
    void GetAnimalAsync(string bundleName, string prefabName, Action<AnimalView?>? callback);

    void UnloadAllBundles();

    void UnloadBundle(string bundleName);

    string GetAnimalPrefabName(string habitatType, AnimalSanctuaryAnimalModel.AnimalAge age, AnimalSanctuaryAnimalModel.AnimalGender gender,
        AnimalSanctuaryAnimalModel.AdultRarity rarity);

    string GetDecoPrefabName(string habitatType, string slotId, string decoId, AnimalSanctuaryDecoModel.Rarity tier);

    string GetDecoIconPrefabName(string habitatType, string slotId, string decoId, AnimalSanctuaryDecoModel.Rarity tier);

    string GetDecoBundleId(string habitatType, string slotId);

    string GetDecoIconBundleId(string habitatType, string slotId);

    string GetAnimalBundleId(string habitatType);
}
