/// <summary>Sets one coordinate and keeps the others.</summary>
public static class TransformExtensions
{
    public static void SetPositionX(this Transform tr, float v) => tr.Position = tr.Position with { x = v };

    public static void SetPositionY(this Transform tr, float v) => tr.Position = tr.Position with { y = v };

    public static void SetPositionZ(this Transform tr, float v) => tr.Position = tr.Position with { z = v };

    public static void SetLocalPositionX(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { x = v };

    public static void SetLocalPositionY(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { y = v };

    public static void SetLocalPositionZ(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { z = v };
}
