namespace Jorn.V1_0;

public enum euAnchorType
{
    Center = 0,
    TopLeft = 1,
    Top = 2,
    TopRight = 3,
    Right = 4,
    BottomRight = 5,
    Bottom = 6,
    BottomLeft = 7,
    Left = 8,
    Custom = 9,

    /// <summary>Only the offset counts.</summary>
    Origin = 10,
}

/// <summary>Pins a point of a view to a point of the view around it. Points count from 0, 0 at the lower left to 1, 1.</summary>
[Serializable]
public class euAnchor
{
    private static readonly Vector3[] Points =
    [
        new(0.5f, 0.5f), new(0, 1), new(0.5f, 1), new(1, 1), new(1, 0.5f), new(1, 0), new(0.5f, 0), new(0, 0), new(0, 0.5f),
    ];

    public euAnchorType type;

    /// <summary>For a custom anchor.</summary>
    public Vector3 parent;

    /// <summary>For a custom anchor.</summary>
    public Vector3 self;
    public euWidth offsetX = new();
    public euHeight offsetY = new();

    public Vector3 GetParentAnchor() => type <= euAnchorType.Left ? Points[(int)type] : parent;

    public Vector3 GetSelfAnchor() => type <= euAnchorType.Left ? Points[(int)type] : self;

    public Vector3 GetAnchorInNormalizedCoordinate(Vector3 ratio) => type == euAnchorType.Origin ? Vector3.zero : ratio * 2 - Vector3.one;

    /// <param name="size">What the view takes of its parent.</param>
    public Vector3 CalculatePosition(euBase parentView, euBase view, Vector3 size)
    {
        var (to, from) = (GetAnchorInNormalizedCoordinate(GetParentAnchor()), GetAnchorInNormalizedCoordinate(GetSelfAnchor()));
        return new Vector3(
            to.x + 2 * offsetX.GetNormalized(parentView) - size.x * from.x,
            to.y + 2 * offsetY.GetNormalized(parentView) - size.y * from.y,
            view.Transform.LocalPosition.z);
    }

    /// <summary>Takes the offset from where the view stands.</summary>
    public void CalculateOffset(euBase parentView, euBase view)
    {
        var to = GetAnchorInNormalizedCoordinate(GetParentAnchor());
        var place = view.Transform;
        var own = place.LocalPosition
            + place.LocalRotation * Vector3.Scale(GetAnchorInNormalizedCoordinate(GetSelfAnchor()), place.LocalScale);
        offsetX.SetFromNormalized(parentView, (own.x - to.x) / 2);
        offsetY.SetFromNormalized(parentView, (own.y - to.y) / 2);
    }
}
