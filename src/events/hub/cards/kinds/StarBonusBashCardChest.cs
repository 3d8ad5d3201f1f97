/// <summary>
/// Switches one chest of the star sail between a lit state and a dark one. The view owns the images
/// and objects, and its Init must run first, since that builds the controller and fills the
/// Controller property. Each controller call goes straight back to the view, which does the
/// drawing, so callers can work with the interface alone.
/// </summary>
public interface IStarBonusBashCardChestController
{
    void TurnChestOff();

    void TurnChestOn();

    void TurnFxOn();

    Vector3 GetPosition();
}

/// <summary>One of the chests on the sail: a silhouette until it is earned.</summary>
public class StarBonusBashCardChestView : Component
{
    [OptionalReference]
    public Image? ChestCover;
    public Image ChestBase = null!;
    public GameObject ChestShadow = null!;
    public GameObject Fx = null!;

    public IStarBonusBashCardChestController? Controller { get; private set; }

    public Vector3 Position => Transform.Position;

    public IStarBonusBashCardChestController Init() => Controller = new StarBonusBashCardChestController(this);

    public void SetChestCoverVisibility(bool isVisible) => Light(ChestCover, isVisible);

    public void SetChestBaseVisibility(bool isVisible) => Light(ChestBase, isVisible);

    public void SetChestShadowVisibility(bool isVisible) => ChestShadow.SetActive(isVisible);

    public void TurnFxOn() => Fx.SetActive(true);

    /// <summary>
    /// White as a tint leaves the picture's own colours, while black leaves only its outline. A
    /// missing part is skipped, which the optional cover relies on.
    /// </summary>
    private static void Light(Image? part, bool isOn) => part.OrNull()?.Color = isOn ? Color.white : Color.black;
}

public sealed class StarBonusBashCardChestController(StarBonusBashCardChestView view) : IStarBonusBashCardChestController
{
    public void TurnChestOff() => Turn(false);

    public void TurnChestOn() => Turn(true);

    public void TurnFxOn() => view.TurnFxOn();

    public Vector3 GetPosition() => view.Position;

    /// <summary>
    /// The effects object is not touched here, so effects that are on stay on when the chest goes
    /// dark.
    /// </summary>
    private void Turn(bool on)
    {
        view.SetChestBaseVisibility(on);
        view.SetChestCoverVisibility(on);
        view.SetChestShadowVisibility(on);
    }
}
