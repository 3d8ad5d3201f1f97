/// <summary>Text that rises from the board when something pays. The more it pays, the longer it rises.</summary>
public class RisingTextFX : Component
{
    private const float ShortestRise = 1.5f;
    private const float LongestRise = 2.5f;
    private const float HalfTable = 2;

    /// <summary>In heights of the window. A text that began higher would rise out of sight.</summary>
    private const float HighestStart = 0.8f;

    public float duration = 1;

    /// <summary>In units of the world.</summary>
    public float distance = 1;
    public Label? textField;
    public Transform? root;

    /// <summary>
    /// Progress through the rise, from 0 at the start to 1 at the end.
    /// </summary>
    private float factor;
    private float invDuration;
    /// <summary>
    /// The eased progress of the previous step, so that OnStep can add just the difference.
    /// </summary>
    private float prevF;

    public static void RisingText(long amount, Vector3 position, string text, float percentOfBet, float textDurationOverride = 0,
        GameObject? risingTextPrefabOverride = null)
    {
        var template = risingTextPrefabOverride.OrNull() ?? LorvaneGlobals.Inst?.risingTextPrefab.OrNull()?.GameObject;
        // Instantiate is the last condition, so an empty text or a missing template creates no
        // object.
        if (string.IsNullOrEmpty(text) || !template.Exists() || Instantiate(template).GetComponent<RisingTextFX>() is not { } rising)
            return;
        // The share of the bet is clamped: 50 percent gives 1.5 + 1 * 0.5 = 2, while 100 and 250
        // both give 2.5.
        rising.duration = ShortestRise + (LongestRise - ShortestRise) * Math.Clamp(percentOfBet / 100, 0, 1);
        if (textDurationOverride > 0)
        {
            // Stretches the distance with the time to keep the speed: from 2 to 3 it grows by
            // half. It must come before the duration is overwritten, as it needs the old value.
            rising.distance *= textDurationOverride / rising.duration;
            rising.duration = textDurationOverride;
        }
        rising.distance /= 2;
        // The text is a format string when the amount is positive. For zero or less it is shown as
        // it stands, placeholders included.
        rising.textField.OrNull()?.Text = amount > 0 ? string.Format(text, amount) : text;
        rising.Place(position);
    }

    public void SetTextFieldProperties(float width, float fontSize, string text)
    {
        if (!textField.Exists())
            return;
        // Changes the width and keeps the height the label already has.
        textField.GameObject.RectTransform.SizeDelta = new Vector2(width, textField.GameObject.RectTransform.SizeDelta.y);
        (textField.FontSize, textField.Text) = (fontSize, text);
    }

    public void SetupRootAndSetParent(Transform parent, float zPosition)
    {
        if (!root.Exists())
        {
            HOKU.Warn("Unable to execute SetupRootAndSetParent. Root object is null", HOKU.Topic.MISC);
            return;
        }
        root.Position = parent.Position;
        // The depth is set while root still hangs on its old parent, so zPosition is relative to
        // that one. SetParent then keeps the resulting world position.
        root.LocalPosition = root.LocalPosition with { z = zPosition };
        root.LocalScale = Vector3.one;
        root.SetParent(parent, true);
    }

    /// <summary>
    /// Worked out here and not at creation, because RisingText sets the duration after
    /// instantiating. The duration must be above zero.
    /// </summary>
    protected override void OnFirstStep() => invDuration = 1 / duration;

    protected override void OnStep()
    {
        factor += Clock.Delta * invDuration;
        // Fast at first and slow at the end: halfway through the time, 1 - 0.5 * 0.5 = 0.75 of the
        // way is done.
        var eased = 1 - (1 - factor) * (1 - factor);
        // Adds the step's share instead of setting a position, so the rise starts from wherever
        // the text was placed.
        if (root.Exists())
            root.LocalPosition += new Vector3(0, (eased - prevF) * distance, 0);
        prevF = eased;
        // The cube keeps the text readable for long: at 0.75 of the way the alpha is still about
        // 0.58.
        if (textField.Exists())
            textField.Color = textField.Color with { a = Math.Clamp(1 - eased * eased * eased, 0, 1) };
        if (factor >= 1)
            Destroy(GameObject);
    }

    /// <summary>Rises with the table; at its sides the text stays within it.</summary>
    private void Place(Vector3 position)
    {
        // Without a table the text stays where it was instantiated, and still rises, fades and
        // destroys itself.
        if (Lorvane.Inst.OrNull()?.cardsRoot is not { } table || !table.Exists())
            return;
        // A start at 0.95 of the window's height is lowered to 0.8; the sideways position and the
        // depth are kept.
        if (Camera.Main is { } camera && camera.WorldToViewport(position) is { y: > HighestStart } seen)
            position = camera.ViewportToWorld(seen with { y = HighestStart });
        // Saved because SetParent, told to keep the world placement, rewrites the local scale.
        // Putting it back lets the text scale with the table.
        var scale = Transform.LocalScale;
        Transform.Position = position;
        Transform.SetParent(table, true);
        Transform.LocalScale = scale;
        // Measured in the table's own units, hence after SetParent: an x of 3.1 becomes 2.
        Transform.LocalPosition = Transform.LocalPosition with { x = Math.Clamp(Transform.LocalPosition.x, -HalfTable, HalfTable) };
        table.GameObject.SetActive(true);
    }
}

public interface IRisingTextUIService
{
    void RisingText(long amount, Vector3 position, string text, float percentOfBet, float textDurationOverride, GameObject? risingTextPrefabOverride);
}

/// <summary>
/// Gives the static RisingTextFX.RisingText an interface that callers can get as a service.
/// </summary>
public class RisingTextUIService : IRisingTextUIService
{
    public void RisingText(long amount, Vector3 position, string text, float percentOfBet, float textDurationOverride, GameObject? risingTextPrefabOverride)
    {
        // The text is mere decoration, so a failure, such as a malformed format string, is logged
        // and does not reach the caller.
        try
        {
            RisingTextFX.RisingText(amount, position, text, percentOfBet, textDurationOverride, risingTextPrefabOverride);
        }
        catch (Exception e)
        {
            HOKU.Error("RisingTextFXService calling RisingTextFX.RisingText", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}
