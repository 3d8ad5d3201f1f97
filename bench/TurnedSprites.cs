using Engine;

namespace Bench;

internal sealed class TurnedSprites : IBenchScene
{
    private readonly List<Transform> sprites = [];

    public string Name => "2,000 turned sprites";

    public void Build()
    {
        Stage.AddCamera();
        var pictures = Pictures.Sheet(16);
        for (var i = 0; i < 2000; i++)
        {
            var sprite = Stage.Add(pictures[i % pictures.Length], new Vector3(i % 50 * 0.3f - 7.5f, i / 50 * 0.2f - 4, i % 7 * 0.01f), 0.3f);
            sprites.Add(sprite.Transform);
        }
    }

    public void Step(int frame)
    {
        for (var i = 0; i < sprites.Count; i++)
            sprites[i].LocalRotation = Quaternion.AngleAxis(frame + i, Vector3.forward);
    }
}
