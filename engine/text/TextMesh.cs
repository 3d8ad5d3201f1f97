namespace Engine;

/// <summary>
/// Draws the label beside it in the world, sorted among sprites, instead of on a canvas. Sizes are in units of the world.
/// </summary>
public class TextMesh : Renderer
{
    public Label Label => GameObject.GetOrAddComponent<Label>();

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public Color Color
    {
        get => Label.Color;
        set => Label.Color = value;
    }

    public override Bounds Bounds
    {
        get
        {
            var mesh = Label.Mesh;
            Vector3 min = new(float.MaxValue, float.MaxValue), max = new(float.MinValue, float.MinValue);
            for (var part = 0; part < mesh.PartCount; part++)
                foreach (ref readonly var corner in mesh[part].Vertices)
                    (min, max) = (Vector3.Min(min, corner.Position), Vector3.Max(max, corner.Position));
            return mesh.IsEmpty
                ? new Bounds(Transform.Position, Transform.Position)
                : new Bounds(min, max).Transform(Transform.LocalToWorld);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        var label = Label;
        if (label.IsActiveAndEnabled && label.Tint.a > 0)
            label.Mesh.Draw(list, KeyFor(list), label.DrawnMaterial, Transform.LocalToWorld, label.Tint);
    }
}
