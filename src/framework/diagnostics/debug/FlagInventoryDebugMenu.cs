#if DEBUG
using System.Globalization;

/// <summary>Finds a flag of the player by its key and changes it.</summary>
public sealed class FlagInventoryDebugMenu : AbstractChildDebugMenu
{
    private const float GridWidth = 250;

    private static readonly string[] Truths = ["True", "False"];

    private string _searchedKey = "";
    private string? _cachedKey;
    private SyncBaseData? _foundData;
    private bool _searchFailed;
    private string _deltaString = "";
    private int boolMenuSelected;

    public override void DrawGUI()
    {
        _searchedKey = DebugGui.TextField(_searchedKey);
        if (_searchedKey != _cachedKey)
            (_foundData, _searchFailed) = (null, false);
        if (DebugGui.Button("Find Key"))
            Find();
        DebugGui.BeginHorizontal();
        DrawResult();
        DebugGui.EndHorizontal();
    }

    private void Find()
    {
        _searchFailed = !FlagInventory.Inst.flags.TryGetValue(_searchedKey, out _foundData);
        _cachedKey = _searchedKey;
    }

    private void DrawResult()
    {
        switch (_foundData)
        {
            case SyncIntData counter:
                DrawNumber(counter.Data, delta => FlagInventory.Inst.ApplyDelta(_searchedKey, delta, true));
                break;
            case SyncPrimitiveData<int> number:
                DrawNumber(number.Data, delta => FlagInventory.Inst.SetInt(_searchedKey, number.Data + delta, true));
                break;
            case SyncBoolData flag:
                DrawTruth(flag.Enabled, value =>
                {
                    flag._FORCE_CHANGE_VALUE(value);
                    FlagInventory.Inst.Flush(null);
                });
                break;
            case SyncPrimitiveData<bool> truth:
                DrawTruth(truth.Data, value => FlagInventory.Inst.SetBool(_searchedKey, value, true));
                break;
            case SyncPrimitiveData<string> text:
                if (Edit(text.Data, "New Value:") && _deltaString != "")
                    FlagInventory.Inst.SetString(_searchedKey, _deltaString, true);
                break;
            case SyncPrimitiveData<float> number:
                if (Edit(number.Data, "New Value:") && float.TryParse(_deltaString, CultureInfo.InvariantCulture, out var value))
                    FlagInventory.Inst.SetFloat(_searchedKey, value, true);
                break;
            default:
                if (_searchFailed)
                    DebugGui.Label("Key not found");
                break;
        }
    }

    private void DrawNumber(int current, Action<int> apply)
    {
        if (Edit(current, "Value delta:") && int.TryParse(_deltaString, CultureInfo.InvariantCulture, out var delta) && delta != 0)
            apply(delta);
    }

    private void DrawTruth(bool current, Action<bool> apply)
    {
        DebugGui.Label($"{_searchedKey}: {current}");
        DebugGui.Label("New Value:");
        boolMenuSelected = DebugGui.SelectionGrid(boolMenuSelected, Truths, GridWidth);
        if (DebugGui.Button("Apply Change"))
            apply(boolMenuSelected == 0);
    }

    private bool Edit(object? current, string caption)
    {
        DebugGui.Label($"{_searchedKey}: {current}");
        DebugGui.Label(caption);
        _deltaString = DebugGui.TextField(_deltaString);
        return DebugGui.Button("Apply Change");
    }
}
#endif
