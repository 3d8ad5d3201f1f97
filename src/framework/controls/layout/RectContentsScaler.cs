/*
 * Sets the local scale of rectTransform and changes its size the opposite way, so that more or
 * less content fits into the same place. The scale setter and OnCreated both go through Rescale.
 * For the layout, GetLayoutSize asks for the sizes of the same rectangle and multiplies them by
 * the scale, with skipLayoutOverride set so that this component doesn't answer its own question.
 */
namespace Jorn.V1_1;

/// <summary>Scales a rectangle's contents while the rectangle covers the same place on the screen.</summary>
public class RectContentsScaler : Component, ILayoutElement
{
    [Stored("scale")]
    private float _scale = 1;

    public RectTransform? rectTransform;

    private bool rescaling;
    private bool skipLayoutOverride;

    public float scale
    {
        get => _scale;
        set
        {
            if (_scale == value)
                return;
            _scale = value;
            Rescale();
        }
    }

    /// <summary>Speaks before all others on its object, but not when it asks them itself.</summary>
    public int LayoutPriority => skipLayoutOverride ? int.MinValue : int.MaxValue;

    public LayoutSize GetLayoutSize(int axis)
    {
        if (skipLayoutOverride || !rectTransform.Exists())
            return LayoutSize.None;
        skipLayoutOverride = true;
        try
        {
            // These calls may come back to this component, which then has the lowest priority and
            // answers None, so the other elements are heard.
            return new LayoutSize(Layout.MinSize(rectTransform, axis) * _scale, Layout.PreferredSize(rectTransform, axis) * _scale,
                Layout.FlexibleSize(rectTransform, axis) * _scale);
        }
        finally
        {
            skipLayoutOverride = false;
        }
    }

    public void Rescale()
    {
        if (rescaling || !rectTransform.Exists())
            return;
        var old = rectTransform.LocalScale;
        if (old.x == _scale && old.y == _scale)
            return;
        // A call that comes back here during the writes below returns at once.
        rescaling = true;
        try
        {
            var size = rectTransform.Size;
            rectTransform.LocalScale = new Vector3(_scale, _scale, old.z);
            // Size times scale stays the same: from scale 1 to 2 a width of 100 loses 100 * (1 - 1
            // / 2) = 50. With a zero scale, old or new, no such size exists, so it is left alone.
            if (old.x != 0 && old.y != 0 && _scale != 0)
                rectTransform.SizeDelta -= new Vector2(size.x * (1 - old.x / _scale), size.y * (1 - old.y / _scale));
        }
        finally
        {
            rescaling = false;
        }
    }

    protected override void OnCreated()
    {
        if (!rectTransform.Exists())
            rectTransform = Transform as RectTransform;
        // A stored scale sits in the field without having passed the setter, so it is applied
        // here.
        Rescale();
    }
}
