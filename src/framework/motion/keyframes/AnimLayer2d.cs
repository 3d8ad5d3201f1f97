/// <summary>Movements that several objects share.</summary>
public class AnimLibrary2d : DataAsset
{
    public AnimLayer2d[]? layers;
}

/// <summary>One movement: a track for each patch and one for the object itself.</summary>
[Serializable]
public class AnimLayer2d
{
    public string name = "";
    public AnimQuadKeyFrames2d[] quads = [];
    public AnimRootKeyFrames2d root = new();

    /// <summary>Up to the last key of all tracks; counted anew whenever an object takes the layer up.</summary>
    public float duration;
}

/// <summary>What the tracks of one layer move on one object.</summary>
public class AnimStateLayer2d
{
    /// <summary>A patch for each track; none where the track is empty.</summary>
    public BezierPatchQuad?[]? quads;
    public Transform? root;

    /// <summary>Whether the layer changes over time at all.</summary>
    public bool isDynamic = true;
}

/// <summary>A layer that plays on an object.</summary>
public class AnimState2d
{
    public required AnimLayer2d layer;
    public required AnimStateLayer2d layerState;
    public float time;

    /// <summary>How far it covers the states below it.</summary>
    public float blendFactor;
    public float invBlendInDuration;

    /// <summary>Below 0 it plays backwards.</summary>
    public float speed = 1;
    public bool looped;

    /// <summary>False once it may go; a state that is still blending in stays.</summary>
    public bool Update(float deltaTime, bool forceNoEnd)
    {
        if (blendFactor < 1)
        {
            blendFactor = MathUtil.Min(blendFactor + invBlendInDuration * deltaTime, 1);
            forceNoEnd = true;
        }
        var step = speed * deltaTime;
        time += step;
        if (step >= 0 && time >= layer.duration)
        {
            if (!looped)
                return forceNoEnd;
            time -= layer.duration;
            if (time >= layer.duration)
                time = 0;
        }
        else if (step < 0 && time <= 0)
        {
            if (!looped)
            {
                time = 0;
                return forceNoEnd;
            }
            time = MathUtil.Max(time + layer.duration, 0);
        }
        return layerState.isDynamic || forceNoEnd;
    }

    /// <param name="first">The lowest state is written as it is, the others blend in.</param>
    public void Apply(bool first, ref bool dirtiedGrid, Anim2d anim2d)
    {
        for (var i = 0; i < layerState.quads?.Length; i++)
        {
            var keyFrames = layer.quads[i].keyFrames;
            if (layerState.quads[i] is not { } quad)
                continue;
            if (first)
                AnimQuadKeyFrame2d.WriteToQuad(time, keyFrames, quad);
            else
                AnimQuadKeyFrame2d.WriteToQuad(time, keyFrames, quad, blendFactor);
            dirtiedGrid |= keyFrames.Length >= (first ? 2 : 1);
        }
        if (first)
            AnimRootKeyFrame2d.WriteToRoot(time, layer.root.keyFrames, layerState.root, anim2d);
        else
            AnimRootKeyFrame2d.WriteToRoot(time, layer.root.keyFrames, layerState.root, blendFactor, anim2d);
    }
}
