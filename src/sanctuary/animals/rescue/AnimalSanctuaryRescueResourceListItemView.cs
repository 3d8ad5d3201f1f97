/// <summary>How much of something a rescue takes, and how much there is.</summary>
public class AnimalSanctuaryRescueResourceListItemView : Component
{
    public Image? image;
    public Label? count;

    [OptionalReference]
    public Label? desc;

    public void Setup(IAnimalSanctuaryRescueResourceModel resource, int current)
    {
        count.OrNull()?.Text = $"{current}/{resource.RequiredAmount}";
        image.OrNull()?.Sprite = Services.Of<IAnimalSanctuaryManager>().GetResourceCfgById(resource.ResourceId).Sprite;
    }

    public void SetDesc(string text) => desc.OrNull()?.Text = text;
}
