public interface IAnimalHabitatReleasedAnimalsView
{
    void Init(string habitatType);

    void ReloadAnimals();

    void ToggleEmptyMessageVisibility(bool isVisible);

    void ToggleFilterGroupVisibility(bool isVisible);
}

/// <summary>Everybody who went home from a habitat.</summary>
public class AnimalHabitatReleasedAnimalsView : Component, IAnimalHabitatReleasedAnimalsView, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    private const float RowHeight = 80;

    public AnimalSanctuaryReleasedAnimalsListItemView animalItemTemplate = null!;
    public LoopScrollRect scrollRect = null!;
    public GameObject? filterGroup;
    public Label? emptyMessage;

    private AnimalHabitatReleasedAnimalsController Controller => field ??= new AnimalHabitatReleasedAnimalsController(this,
        Services.Of<IAnimalSanctuaryManager>(), Services.Of<ICustomLogger>());

    public void Init(string habitatType) => Controller.Init(habitatType);

    public void SortAnimalsByName() => Controller.SortAnimalsByName();

    public void ToggleAscendingDescendingNameSorting() => Controller.ToggleAscendingDescendingNameSorting();

    public void SortAnimalsByDate() => Controller.SortAnimalsByDate();

    public void SortAnimalsByRarity() => Controller.SortAnimalsByRarity();

    public void ReloadAnimals()
    {
        scrollRect.viewHelper ??= this;
        scrollRect.RefillCells();
    }

    public void ToggleEmptyMessageVisibility(bool isVisible) => emptyMessage.OrNull()?.GameObject.SetActive(isVisible);

    public void ToggleFilterGroupVisibility(bool isVisible) => filterGroup.OrNull()?.SetActive(isVisible);

    public int NumOfItems() => Controller.ReleasedAnimals.Count;

    public float SizeOfRow(int idx) => RowHeight;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        var cell = reusableCell ?? scrollRect.TakeCell(animalItemTemplate.GameObject);
        cell.GetComponent<AnimalSanctuaryReleasedAnimalsListItemView>()!.SetData(Controller.ReleasedAnimals[idx]);
        return cell;
    }
}
