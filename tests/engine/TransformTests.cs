/*
 * Checks rotations, parenting and anchored rectangles against numbers worked out by hand. xUnit
 * makes a new instance for each case, so each has its own headless Host, which Dispose ends.
 * Values are set and read back at once, without stepping a frame.
 */
namespace Tests.Engine;

public sealed class TransformTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The third row proves the order: right becomes (0.643, 0.766, 0) after 50° about Z, (0.643,
    /// 0.663, 0.383) after 30° about X, and the expected values after 40° about Y.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 90, 0, 1, 0)]
    [InlineData(0, 90, 0, 0, 0, -1)]
    [InlineData(30, 40, 50, 0.73861f, 0.66341f, -0.11976f)]
    public void EulerAnglesTurnAboutZThenXThenY(float x, float y, float z, float expectedX, float expectedY, float expectedZ)
    {
        var rotation = Quaternion.Euler(x, y, z);
        var turned = rotation * Vector3.right;
        Assert.Equal(expectedX, turned.x, 4);
        Assert.Equal(expectedY, turned.y, 4);
        Assert.Equal(expectedZ, turned.z, 4);
        Assert.True(Quaternion.Angle(rotation, Quaternion.Euler(rotation.eulerAngles)) < 0.1f);
    }

    [Fact]
    public void ReparentingKeepsThePlaceInTheWorldOnlyWhenAsked()
    {
        var parent = new GameObject("parent").Transform;
        parent.LocalPosition = new Vector3(3, 4, 5);
        parent.LocalEulerAngles = new Vector3(0, 0, 90);
        parent.LocalScale = new Vector3(2, 2, 2);
        var child = new GameObject("child").Transform;
        child.Position = new Vector3(1, 1, 1);

        child.SetParent(parent);
        Assert.True((child.Position - new Vector3(1, 1, 1)).magnitude < 1e-4f);
        Assert.True((child.LossyScale - Vector3.one).magnitude < 1e-4f);
        child.SetParent(null, false);
        child.LocalPosition = Vector3.right;
        child.LocalScale = Vector3.one;
        child.SetParent(parent, false);
        // The local (1, 0, 0) is doubled, turned to (0, 2, 0) and moved by (3, 4, 5).
        Assert.True((child.Position - new Vector3(3, 6, 5)).magnitude < 1e-4f);
    }

    [Fact]
    public void RectanglesFollowTheirAnchors()
    {
        var screen = new GameObject("screen", typeof(RectTransform)).RectTransform;
        screen.SizeDelta = new Vector2(1000, 600);
        var panel = new GameObject("panel", typeof(RectTransform)).RectTransform;
        panel.SetParent(screen, false);
        panel.AnchorMin = new Vector2(0, 1);
        panel.AnchorMax = new Vector2(1, 1);
        panel.Pivot = new Vector2(0.5f, 1);
        panel.SizeDelta = new Vector2(-100, 80);
        panel.AnchoredPosition = new Vector2(0, -10);
        // The width is 1000 - 100. Both anchors share one height, so 80 is the whole height, and
        // the pivot hangs 10 below the top edge at 300.
        Assert.Equal(new Vector2(900, 80), panel.Size);
        Assert.True(panel.Position == new Vector3(0, 290, 0));

        screen.SizeDelta = new Vector2(500, 400);
        Assert.Equal(new Vector2(400, 80), panel.Size);
        Assert.True(panel.Position == new Vector3(0, 190, 0));

        panel.OffsetMax = new Vector2(-20, 0);
        // The lower left corner stays: the right edge moves out by 30 and the top by 10.
        Assert.Equal(new Vector2(430, 90), panel.Size);
        panel.LocalPosition = Vector3.zero;
        // The anchors lie 200 above the parent's centre.
        Assert.True(panel.AnchoredPosition == new Vector2(0, -200));
    }
}
