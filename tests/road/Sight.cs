using System.Runtime.CompilerServices;
using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>What a player sees where he would touch, by what the newest frame paints there.</summary>
internal static class Sight
{
    /// <summary>What is fainter nobody makes out.</summary>
    private const float Faint = 0.1f;

    /// <summary>Through what hides less, one sees what lies below.</summary>
    private const float Hiding = 0.75f;

    /// <summary>The middle of a button and of its quarters: a coin that flies over one of them doesn't hide it.</summary>
    private static readonly (float Right, float Up)[] Places = [(0, 0), (-0.25f, -0.25f), (-0.25f, 0.25f), (0.25f, -0.25f), (0.25f, 0.25f)];

    private static readonly ConditionalWeakTable<Texture, byte[]> Pictures = [];

    /// <summary>Says why a player doesn't see a button; null if he does.</summary>
    public static string? CoverOf(Button button)
    {
        string? cover = null;
        foreach (var (right, up) in Places)
        {
            if (CoverAt(RoadPlayer.PlaceOf(button, right, up), button) is not { } found)
                return null;
            cover ??= found;
        }
        return cover;
    }

    /// <summary>Something of its window shows there, and nothing of another one is painted over that.</summary>
    private static string? CoverAt(Vector2 place, Button button)
    {
        var own = WindowOf(button);
        foreach (var paint in Drawing.Frame.PaintAt(place))
            if (paint.Source is { } source && (source.Transform.IsChildOf(button.Transform) || WindowOf(source) == own))
            {
                if (paint.Opacity > Faint)
                    return null;
            }
            else if (paint.Opacity > Hiding && paint.Opacity * OpacityOf(paint.Texture, paint.Uv) > Hiding)
                return $"{RoadPlayer.NameOf(button)} below {(paint.Source == null ? "a camera's background" : RoadPlayer.NameOf(paint.Source))}";
        return $"{RoadPlayer.NameOf(button)}, which nobody draws";
    }

    /// <summary>The screen, dialog or sheet that something belongs to. What stands in the world is one: a pile is touched where its cards lie.</summary>
    private static Component? WindowOf(Component at) => at.GetComponentInParent<UIBaseController>(true) is { } screen ? screen
        : at.GetComponentInParent<Canvas>(true)?.Root is { Mode: not CanvasMode.World } sheet ? sheet : null;

    /// <summary>Letters are read as full: their pixels say how far the edge is.</summary>
    private static float OpacityOf(Texture? texture, Vector2 uv)
    {
        if (texture is null or { IsGrey: true } || Pictures.GetValue(texture, static texture => texture.ReadPixels() ?? []) is not { Length: > 0 } pixels)
            return 1;
        var (x, y) = (Math.Clamp((int)(uv.x * texture.Width), 0, texture.Width - 1), Math.Clamp((int)(uv.y * texture.Height), 0, texture.Height - 1));
        return pixels[(y * texture.Width + x) * 4 + 3] / 255f;
    }
}
