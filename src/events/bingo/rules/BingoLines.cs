/// <summary>The lines of a square card, and the patterns that an event may ask for instead. A line is a list of places of cells.</summary>
public static class BingoLines
{
    /// <summary>The first complete line: from the rows on, with the diagonals last.</summary>
    public static int[]? FindComplete(int side, IReadOnlyList<BingoCell> cells) =>
        Rows(side).Concat(Columns(side)).Concat(Diagonals(side)).FirstOrDefault(line => IsComplete(line, cells));

    /// <summary>Where a free stamp helps most. Of equal lines a diagonal is taken first.</summary>
    public static int[] FindMostFilled(int side, IReadOnlyList<BingoCell> cells) =>
        Diagonals(side).Concat(Rows(side)).Concat(Columns(side)).MaxBy(line => CountFilled(line, cells)) ?? [];

    /// <summary>A pattern is drawn in rows of text, with an x for each of its cells.</summary>
    public static int[] OfPattern(string[] rows) =>
        [.. rows.SelectMany(static (row, i) => row.Select((mark, j) => (mark, place: i * row.Length + j))).Where(static cell => cell.mark == 'x').Select(static cell => cell.place)];

    public static bool IsComplete(int[] line, IReadOnlyList<BingoCell> cells) => CountFilled(line, cells) == line.Length;

    public static int CountFilled(int[] line, IReadOnlyList<BingoCell> cells) => line.Count(place => place < cells.Count && cells[place].IsFilled);

    private static IEnumerable<int[]> Rows(int side) => Lines(side, (row, i) => row * side + i);

    private static IEnumerable<int[]> Columns(int side) => Lines(side, (column, i) => i * side + column);

    private static IEnumerable<int[]> Diagonals(int side) => Lines(side, (which, i) => i * side + (which == 0 ? i : side - 1 - i)).Take(2);

    private static IEnumerable<int[]> Lines(int side, Func<int, int, int> place) =>
        Enumerable.Range(0, side).Select(line => Enumerable.Range(0, side).Select(i => place(line, i)).ToArray());
}
