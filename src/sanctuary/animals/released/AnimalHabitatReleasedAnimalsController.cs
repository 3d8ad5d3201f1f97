using System.Globalization;

public interface IAnimalHabitatReleasedAnimalsController
{
    void Init(string habitatType);

    void SortAnimalsByName();

    void ToggleAscendingDescendingNameSorting();

    void SortAnimalsByDate();

    void SortAnimalsByRarity();

    IReadOnlyList<IAnimalSanctuaryAnimalModel> ReleasedAnimals { get; }
}

/// <inheritdoc cref="AnimalHabitatReleasedAnimalsView"/>
public sealed class AnimalHabitatReleasedAnimalsController(IAnimalHabitatReleasedAnimalsView _view, IAnimalSanctuaryManager _manager, ICustomLogger _logger)
    : IAnimalHabitatReleasedAnimalsController
{
    private bool _isAscendingNameSorting = true;

    public IReadOnlyList<IAnimalSanctuaryAnimalModel> ReleasedAnimals { get; private set; } = [];

    public void Init(string habitatType)
    {
        if (_manager.GetSanctuary() is not { } sanctuary)
            _logger.ErrorLog("AnimalHabitatReleasedAnimalsController.Init() - sanctuary model is null");
        else if (_manager.GetHabitat(habitatType) is not { } habitat)
            _logger.ErrorLog("AnimalHabitatReleasedAnimalsController.Init() - could not find habitat model for habitat type: " + habitatType);
        else
            _manager.GetReleasedAnimals(sanctuary.SanctuaryId, habitat.HabitatId, (animals, _) =>
            {
                // Without an answer nobody knows who has gone.
                if (!_view.Exists() || animals == null)
                    return;
                ReleasedAnimals = animals;
                SortAnimalsByDate();
                _view.ToggleEmptyMessageVisibility(ReleasedAnimals.Count == 0);
                _view.ToggleFilterGroupVisibility(ReleasedAnimals.Count > 0);
            });
    }

    public void SortAnimalsByDate() => Show(ReleasedAnimals.OrderByDescending(static animal => animal.ReleasedDate));

    public void SortAnimalsByRarity() => Show(ReleasedAnimals.OrderByDescending(static animal => animal.AnimalRarity));

    public void SortAnimalsByName()
    {
        var order = CultureInfo.InvariantCulture.CompareInfo.GetStringComparer(CompareOptions.None);
        Show(_isAscendingNameSorting
            ? ReleasedAnimals.OrderBy(static animal => animal.AnimalName, order)
            : ReleasedAnimals.OrderByDescending(static animal => animal.AnimalName, order));
    }

    public void ToggleAscendingDescendingNameSorting()
    {
        _isAscendingNameSorting = !_isAscendingNameSorting;
        SortAnimalsByName();
    }

    private void Show(IEnumerable<IAnimalSanctuaryAnimalModel> animals)
    {
        ReleasedAnimals = [.. animals];
        _view.ReloadAnimals();
    }
}
