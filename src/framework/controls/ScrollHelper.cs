namespace Jorn.V1_1;

[NotBuilt]
public static partial class ScrollHelper
{
    public static bool IsInside(RectTransform testRect, ScrollView scrollRect, bool checkAllInside) => true;
}
