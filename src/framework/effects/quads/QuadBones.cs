/*
 * Gathers the bones, their bind poses and the weights of each corner while a mesh is built, so
 * that a skinned renderer can bend it. QuadRenderer.UpdateMesh makes a new instance for each
 * build, calls Follow for a piece right after adding its cells, and calls Apply once at the end.
 * The shares must stand in the same order as the corners in the mesh, so both have to walk the
 * cells alike.
 */
using System.Numerics;
using Vector2 = Engine.Vector2;

/// <summary>Shares the corners of cells between the bones of their pieces.</summary>
internal sealed class QuadBones(Transform owner)
{
    private const int MostBones = 4;
    private const float LeastWeight = 0.01f;

    private readonly List<Transform> bones = [];
    private readonly List<Matrix4x4> bindPoses = [];
    private readonly List<BoneShare[]> shares = [];

    /// <summary>For the corners of the cells of a piece, in the order in which they were added.</summary>
    public void Follow(QuadNodeQuad quad, Transform node, float du, float dv)
    {
        // Neighbouring cells don't share entries, even where their corners meet: a piece cut 2 by
        // 2 gives 4 cells and 16 shares.
        for (float u = 0, uEnd; u < 1; u = uEnd)
        {
            uEnd = QuadMesh.Next(u, du);
            for (float v = 0, vEnd; v < 1; v = vEnd)
            {
                vEnd = QuadMesh.Next(v, dv);
                foreach (var (atU, atV) in new[] { (u, v), (uEnd, v), (u, vEnd), (uEnd, vEnd) })
                    shares.Add(ShareOut(quad, node, atU, atV));
            }
        }
    }

    public void Apply(SkinnedMeshRenderer renderer) =>
        (renderer.Bones, renderer.BindPoses, renderer.Shares) = ([.. bones], [.. bindPoses], [.. shares]);

    /// <summary>Each corner's bone counts by how near it is; "sharpness" says in which way.</summary>
    private BoneShare[] ShareOut(QuadNodeQuad quad, Transform node, float u, float v)
    {
        (Transform? Bone, float ByPlace, float Distance)[] corners =
        [
            (quad.bone00, (1 - u) * (1 - v), new Vector2(u, v).magnitude), (quad.bone10, u * (1 - v), new Vector2(1 - u, v).magnitude),
            (quad.bone01, (1 - u) * v, new Vector2(u, 1 - v).magnitude), (quad.bone11, u * v, new Vector2(1 - u, 1 - v).magnitude),
        ];
        // The nearer bone weighs more. A corner right on its bone has distance 0, and 1 / 0 gives
        // the infinity that Normalize looks for.
        var byDistance = Normalize(corners.Select(static corner => 1 / corner.Distance));
        var weights = corners.Select((corner, i) => (Bone: corner.Bone.OrNull() ?? node, Weight: MathUtil.Lerp(byDistance[i], corner.ByPlace, quad.sharpness)));
        // Corners may name the same bone, so their weights are summed before small ones go: two of
        // 0.006 make 0.012 and stay.
        var kept = weights.GroupBy(static corner => corner.Bone, static corner => corner.Weight)
            .Select(static group => (Bone: group.Key, Weight: group.Sum()))
            .Where(static bone => bone.Weight >= LeastWeight).OrderByDescending(static bone => bone.Weight).Take(MostBones).ToArray();
        // Brings the sum back to 1 after small weights were dropped.
        var normal = Normalize(kept.Select(static bone => bone.Weight));
        return [.. kept.Select((bone, i) => new BoneShare(NumberOf(bone.Bone, quad, node), normal[i]))];
    }

    /// <summary>To a sum of 1. A corner that lies on its bone belongs to it alone.</summary>
    private static float[] Normalize(IEnumerable<float> weights)
    {
        var all = weights.ToArray();
        // Infinity divided by infinity would be NaN, so infinite weights become 1 and the rest 0.
        // Two infinite ones end with 0.5 each.
        if (all.Any(float.IsInfinity))
            all = [.. all.Select(static weight => float.IsInfinity(weight) ? 1f : 0)];
        var sum = all.Sum();
        return [.. all.Select(weight => weight / sum)];
    }

    /// <summary>
    /// A bone's number is its index in both lists, so they must grow together. The first piece that
    /// names a bone settles its rest place for all later ones.
    /// </summary>
    private int NumberOf(Transform bone, QuadNodeQuad quad, Transform node)
    {
        var known = bones.IndexOf(bone);
        if (known >= 0)
            return known;
        bones.Add(bone);
        // Matrices apply from left to right here. If a bone rests at x = 1 but now stands at x =
        // 3, the shift is 2, and a corner at x = 1 is drawn at x = 3 from the start.
        var shift = Matrix4x4.CreateTranslation(bone.Position - quad.GetBoneBindPos(bone, node));
        bindPoses.Add(owner.LocalToWorld * shift * bone.WorldToLocal);
        return bones.Count - 1;
    }
}
