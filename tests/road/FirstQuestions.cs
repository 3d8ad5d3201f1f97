using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>What every first start asks, and the buttons that lead past it.</summary>
internal static class FirstQuestions
{
    private static readonly string[] Ways = ["pages/agree", "pages/no", "popup/go", "accept/switch"];

    public static Button? Next => SceneManager.Get("BlackScreen")?.Roots.FirstOrDefault(static root => root.Name == "Consents") is { } consents
        ? consents.GetComponentsInChildren<Button>().Where(static button => Ways.Contains(PlaceOf(button))).MinBy(static button => Array.IndexOf(Ways, PlaceOf(button)))
        : null;

    /// <summary>Other questions have a "no" too.</summary>
    private static string PlaceOf(Button button) => $"{button.Transform.Parent!.GameObject.Name}/{button.Name}";

    /// <summary>For those who have no mouse.</summary>
    public static void Answer() => Next?.Press();
}
