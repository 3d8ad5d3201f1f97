/// <summary>Says which rectangle counts as the visible part of an object when a list scrolls to it.</summary>
public class CustomBoundingRect : Component
{
    public RectTransform? BoundBox;
}
