/*
 * Lays the pictures of listHead over the blanks that stand for them in the label. InsertIcons
 * first lets UpdateTextSetting break lines that a picture would overrun, which also leaves places
 * up to date; then AddIcon puts an Image at the spot that GetConfigurationOfIcon works out from
 * places. Indices in the list must match the label's text, so code that inserts characters shifts
 * them with OffsetIconIndices. Child images are reused in order, and the surplus is destroyed at
 * the end of the frame.
 */
using System.Collections;

/// <summary>Where the pictures go.</summary>
public partial class InlinePicText
{
    private readonly List<LetterPlace> places = [];

    /// <summary>Something was put into the text before the pictures.</summary>
    public void OffsetIconIndices(int offset, int firstOrigIndexAffected = 0)
    {
        for (var icon = listHead; icon != null; icon = icon.next)
            if (icon.startCharIndex >= firstOrigIndexAffected)
                Move(icon, offset);
    }

    public void HideIconsAfterIndex_ElseShowThem(int hideStart, Image?[] icons)
    {
        var i = 0;
        // The n-th entry of icons belongs to the n-th picture in the list; null and destroyed
        // images are passed over.
        for (var icon = listHead; icon != null && i < icons.Length; icon = icon.next, i++)
            if (icons[i] is { } image && image.Exists())
                image.Enabled = icon.startCharIndex < hideStart;
    }

    public void InsertIcons()
    {
        if (!this.Exists())
            return;
        var images = ChildImages();
        UpdateTextSetting();
        var used = 0;
        for (var icon = listHead; icon != null; icon = icon.next, used++)
            AddIcon(icon, used < images.Length ? images[used].GameObject : null);
        if (used >= images.Length)
            return;
        // Only a name marks them, because a later call in the same frame may take one over;
        // AddIcon then names it Used and ClearUnusedIcons spares it.
        foreach (var image in images[used..])
            image.GameObject.Name = Unused;
        UpdateMgr.Inst.StartSequence(GameObject, ClearUnusedIcons());
    }

    /// <summary>A picture that would stick out of its line begins the next one.</summary>
    public void UpdateTextSetting()
    {
        var text = textUI!;
        for (var icon = listHead; icon != null; icon = icon.next)
        {
            // Read anew for each picture, since a break inserted for an earlier one moves the
            // letters behind it.
            ReadPlaces();
            if (!text.Wraps || RightOf(icon) - text.Area.x <= text.Area.width)
                continue;
            var at = icon.startCharIndex;
            // The picture already begins its line, so another break would gain nothing.
            if (at == 0 || text.Text[at - 1] == '\n')
                continue;
            // Blanks at 5 to 8 move to 6 to 9 as the break takes index 5; later pictures move
            // along.
            OffsetIconIndices(1, at);
            text.Text = text.Text.Insert(at, "\n");
        }
        ReadPlaces();
    }

    public IconConfiguration GetConfigurationOfIcon(IconCalcInfo icon)
    {
        var text = textUI!;
        var data = text.DrawnFont?.Data;
        float startX = PlaceAt(icon.startCharIndex).X, endX = RightOf(icon);
        var lineHeight = (data?.LineHeight ?? 1) * text.ShownSize;
        var top = PlaceAt(icon.startCharIndex).Baseline + (data?.Ascent ?? 1) * text.ShownSize;
        // The picture is square: from startX 10 to endX 50, with padding 1 and manualSizeAdjust 1,
        // the side is 39 and, with manualAdjust.x 0.5, the middle lies at 30.
        var side = manualSizeAdjust * (endX - startX - leftRightPadding);
        return new IconConfiguration(
            new Vector2((startX + endX) * manualAdjust.x, top - manualAdjust.y * lineHeight), new Vector2(0.5f, 0.5f), new Vector2(side, side));
    }

    public void AddIcon(IconCalcInfo iconCalcInfo, GameObject? iconObj_ = null)
    {
        var place = GetConfigurationOfIcon(iconCalcInfo);
        var icon = iconObj_.Exists() ? iconObj_ : new GameObject("Used", typeof(RectTransform));
        icon.Name = "Used";
        icon.SetActive(true);
        var rectangle = icon.RectTransform;
        rectangle.SetParent(Transform, false);
        rectangle.Pivot = place.pivotPoint;
        rectangle.SizeDelta = place.sizeDelta;
        rectangle.LocalScale = Vector3.one;
        rectangle.LocalRotation = Quaternion.identity;
        rectangle.LocalPosition = place.position;
        var image = icon.GetOrAddComponent<Image>();
        var info = iconCalcInfo.iconInfo;
        image.Sprite = info.sprite ?? (info.texture == null ? null : new Sprite(info.texture, new Rect(0, 0, 1, 1), new Vector2(info.texture.Width, info.texture.Height)));
        image.Material = info.sprite == null ? info.material : info.spriteMat;
        image.PreserveAspect = true;
        image.RaycastTarget = false;
        // The limit is int.MaxValue unless letters are being filled in, so a picture otherwise
        // shows at once.
        image.Enabled = iconCalcInfo.startCharIndex < revealed;
    }

    private static void Move(IconCalcInfo icon, int offset)
    {
        icon.startCharIndex += offset;
        icon.endCharIndex += offset;
        icon.nextNonSpaceIndex += offset;
    }

    private Image[] ChildImages() =>
        [.. Transform.Children.Select(static child => child.GameObject.GetComponent<Image>()).OfType<Image>()];

    private IEnumerator ClearUnusedIcons()
    {
        yield return new WaitForEndOfFrame();
        foreach (var image in ChildImages())
            if (image.GameObject.Name == Unused)
                Destroy(image.GameObject);
    }

    private void ReadPlaces()
    {
        places.Clear();
        textUI!.GetLetters(places);
    }

    /// <summary>What follows may stand in the next line already.</summary>
    private float RightOf(IconCalcInfo icon) => PlaceAt(icon.endCharIndex - 1) is var last ? last.X + last.Width : 0;

    /// <summary>The character at a place of the text, or the last one before its end.</summary>
    private LetterPlace PlaceAt(int index)
    {
        // An index without a letter of its own gives the next letter in the list; with no letters
        // at all the result is all zeros.
        foreach (var place in places)
            if (place.SourceIndex >= index)
                return place;
        return places.Count > 0 ? places[^1] : default;
    }
}
