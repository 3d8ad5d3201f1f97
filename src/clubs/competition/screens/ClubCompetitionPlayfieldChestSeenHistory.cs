/*
 * Keeps a 6 by 6 grid of seen marks for one event id, loaded from the preferences as JSON on
 * construction. See marks a place and tells whether it was new, starting with an empty grid when
 * the event id differs. Marks stay in memory until Save is called.
 */
using Halcyra.Utils.Json;

/// <summary>Remembers which opened places of the running event the player has seen, over restarts too.</summary>
public sealed class ClubCompetitionPlayfieldChestSeenHistory(IOwnPrefsService preferences)
{
    private const string CELL_STATES_KEY = "competition_cell_states";
    private const int Side = 6;

    private CellChestStates _chestStates = Load(preferences);
    private bool isChanged;

    /// <summary>False for one that was seen before.</summary>
    public bool See(string eventId, int row, int column)
    {
        if (eventId != _chestStates.eventId)
            Forget(eventId);
        // Rows and columns count from 1, so place (6, 6) is rows[5].cols[5]; one outside the grid
        // gives false and is not stored.
        if (row is < 1 or > Side || column is < 1 or > Side || _chestStates.rows[row - 1].cols[column - 1] == 1)
            return false;
        _chestStates.rows[row - 1].cols[column - 1] = 1;
        return isChanged = true;
    }

    public void Forget(string eventId) => _chestStates = new CellChestStates { eventId = eventId };

    public void Save()
    {
        if (isChanged)
            preferences.SetString(CELL_STATES_KEY, JsonText.Write(_chestStates));
        isChanged = false;
    }

    /// <summary>
    /// Static because a field initializer can't call an instance method.
    /// </summary>
    private static CellChestStates Load(IOwnPrefsService preferences) =>
        preferences.GetString(CELL_STATES_KEY) is { Length: > 0 } stored ? JsonText.Read<CellChestStates>(stored)! : new CellChestStates();

    public sealed class CellChestStates
    {
        public string eventId = "";
        public CellChestStateRow[] rows = [.. Enumerable.Range(0, Side).Select(static _ => new CellChestStateRow())];
    }

    public sealed class CellChestStateRow
    {
        /// <summary>1 for what was seen.</summary>
        public int[] cols = new int[Side];
    }
}
