public interface IAnimalSanctuaryNamingView
{
    string? GetAnimalName();

    void ClearName();

    void EnableNameInput();

    void DisableNameInput();

    void SetName(string name);

    void ShowAnimalName(string name);

    void SetGenderIcon(bool male);

    void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView prefab);

    void SetHabitatButtonText(string text);

    void Hide();

    void ShowCelebration();

    bool ValidateName(string? name);
}

public interface IAnimalSanctuaryNamingController
{
    void Init(IAnimalSanctuaryAnimalModel? animal);

    void OnClickSubmitName();

    void OnClickRandomName();

    void OnClickToHabitat();

    void OnClickEditName();

    void OnHide();
}
