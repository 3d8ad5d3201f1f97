using Engine;

namespace Bench;

internal static class Stage
{
    public static void AddCamera()
    {
        var camera = new GameObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.FieldOfView, camera.Background) = (20, new Color(0.25f, 0.65f, 0.87f));
        camera.Transform.LocalPosition = new Vector3(0, 0, -22);
    }

    public static SpriteRenderer Add(Sprite sprite, Vector3 place, float scale, Transform? parent = null)
    {
        var renderer = new GameObject("Sprite").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.Transform.SetParent(parent, false);
        renderer.Transform.LocalPosition = place;
        renderer.Transform.LocalScale = new Vector3(scale, scale, 1);
        return renderer;
    }
}
