using System.Numerics;

namespace Engine;

/// <summary>How much of a corner follows a bone.</summary>
public readonly record struct BoneShare(int Bone, float Weight);

/// <summary>Draws a mesh whose corners follow other objects, its bones.</summary>
public sealed class SkinnedMeshRenderer : PartsRenderer
{
    public Transform[] Bones = [];

    /// <summary>For each bone: from the mesh's space to that of the bone while nothing is bent.</summary>
    [NotStored]
    public Matrix4x4[] BindPoses = [];

    /// <summary>For each corner of the mesh. Those without any stay with the renderer's own object.</summary>
    [NotStored]
    public BoneShare[][] Shares = [];

    private Vertex[] bent = [];
    private Matrix4x4[] moves = [];

    public override Bounds Bounds => Mesh.Exists() ? Bounds.Around(Bend()) : new Bounds(Transform.Position, Transform.Position);

    /// <summary>The mesh as its bones bend it now, in the world.</summary>
    public void Bake(Mesh target)
    {
        target.Clear();
        if (!Mesh.Exists())
            return;
        (target.Vertices, target.Uv, target.Colors, target.PartCount) = (Bend(), Mesh.Uv, Mesh.Colors, Mesh.PartCount);
        for (var part = 0; part < Mesh.PartCount; part++)
            target.SetTriangles(Mesh.GetTriangles(part), part);
    }

    protected internal override void Draw(DrawList list)
    {
        if (!Mesh.Exists())
            return;
        var places = Bend();
        if (bent.Length != places.Length)
            bent = new Vertex[places.Length];
        Mesh.Corners.CopyTo(bent);
        for (var i = 0; i < bent.Length; i++)
            bent[i].Position = places[i];
        DrawParts(list, bent, Matrix4x4.Identity);
    }

    private Vector3[] Bend()
    {
        if (moves.Length != Bones.Length)
            moves = new Matrix4x4[Bones.Length];
        for (var i = 0; i < moves.Length; i++)
            moves[i] = Bones[i].Exists() ? BindPoses[i] * Bones[i].LocalToWorld : Transform.LocalToWorld;
        var places = new Vector3[Mesh!.Vertices.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var corner = Mesh.Vertices[i];
            if (i >= Shares.Length || Shares[i].Length == 0)
                places[i] = Transform.TransformPoint(corner);
            else
                foreach (var share in Shares[i])
                    places[i] += (Vector3)System.Numerics.Vector3.Transform(corner, moves[share.Bone]) * share.Weight;
        }
        return places;
    }
}
