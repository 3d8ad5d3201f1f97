/// <summary>
/// Lets the cell and header code handle a decoration's picture without knowing its class; the
/// component below keeps the model it was made for, so a cell can tell whether its icon still fits,
/// and passes sprite and material access to an image that may be missing.
/// </summary>
public interface IAnimalSanctuaryDecoIconView
{
    GameObject gameObject { get; }

    Transform transform { get; }

    IAnimalSanctuaryDecoModel? Model { get; set; }

    Sprite? Sprite { get; }

    void SetDecoIconMaterial(Material? material);
}

/// <summary>The small picture of a decoration, for lists and rewards.</summary>
public class AnimalSanctuaryDecoIconView : Component, IAnimalSanctuaryDecoIconView
{
    public Image? image;

    public GameObject gameObject => GameObject;

    public Transform transform => Transform;

    public IAnimalSanctuaryDecoModel? Model { get; set; }

    public Sprite? Sprite => image.OrNull()?.Sprite;

    public void Init(IAnimalSanctuaryDecoModel model) => Model = model;

    public void SetDecoIconMaterial(Material? material) => image.OrNull()?.Material = material;
}
