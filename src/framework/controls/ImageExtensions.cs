public static class ImageExtensions
{
    /// <summary>Shows a picture, and nothing where there is none: an image without one is a plain rectangle.</summary>
    public static void ShowIfAny(this Image image, Sprite? sprite) => (image.Sprite, image.Enabled) = (sprite, sprite.Exists());
}
