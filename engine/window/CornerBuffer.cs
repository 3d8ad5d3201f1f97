using Raylib_cs;

namespace Engine;

/// <summary>
/// Memory on the graphics card for one frame's corners and triangles. The painter takes several in turn, so that it never
/// writes into one that the card still reads.
/// </summary>
internal sealed unsafe class CornerBuffer : IDisposable
{
    private readonly List<Page> pages = [];
    private uint indexBuffer;
    private int indexRoom;

    public void Fill(DrawnFrame frame)
    {
        var corners = frame.Corners;
        for (var page = 0; page * DrawnFrame.PageSize < corners.Length; page++)
            FillPage(page, corners[(page * DrawnFrame.PageSize)..Math.Min(corners.Length, (page + 1) * DrawnFrame.PageSize)]);
        // The core profile has no place for indices outside an array.
        Rlgl.EnableVertexArray(pages[0].Array);
        FillIndices(frame.Indices);
    }

    public void Use(int page)
    {
        Rlgl.EnableVertexArray(pages[page].Array);
        Rlgl.EnableVertexBufferElement(indexBuffer);
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Unload();
        if (indexBuffer != 0)
            Rlgl.UnloadVertexBuffer(indexBuffer);
    }

    private void FillPage(int number, ReadOnlySpan<Corner> corners)
    {
        if (number == pages.Count)
            pages.Add(default);
        if (corners.Length > pages[number].Room)
        {
            pages[number].Unload();
            pages[number] = Page.Load(RoomFor(corners.Length));
        }
        fixed (Corner* data = corners)
            Rlgl.UpdateVertexBuffer(pages[number].Buffer, data, corners.Length * sizeof(Corner), 0);
    }

    private void FillIndices(ReadOnlySpan<ushort> indices)
    {
        if (indices.Length > indexRoom)
        {
            if (indexBuffer != 0)
                Rlgl.UnloadVertexBuffer(indexBuffer);
            indexRoom = RoomFor(indices.Length);
            indexBuffer = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), true);
        }
        fixed (ushort* data = indices)
            Rlgl.UpdateVertexBufferElements(indexBuffer, data, indices.Length * sizeof(ushort), 0);
    }

    private static int RoomFor(int count) => (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(count, 4096));

    private readonly record struct Page(uint Array, uint Buffer, int Room)
    {
        public static Page Load(int room)
        {
            var array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(array);
            var buffer = Rlgl.LoadVertexBuffer(null, room * sizeof(Corner), true);
            SetAttribute(0, 4, Rlgl.FLOAT, false, nameof(Corner.Place));
            SetAttribute(1, 2, Rlgl.FLOAT, false, nameof(Corner.Uv));
            SetAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Corner.Color));
            SetAttribute(3, 4, Rlgl.FLOAT, false, nameof(Corner.Extra));
            SetAttribute(4, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Corner.Fog));
            return new Page(array, buffer, room);
        }

        public void Unload()
        {
            if (Array == 0)
                return;
            Rlgl.UnloadVertexArray(Array);
            Rlgl.UnloadVertexBuffer(Buffer);
        }

        private static void SetAttribute(uint place, int parts, int type, bool isNormalised, string field)
        {
            var offset = (int)System.Runtime.InteropServices.Marshal.OffsetOf<Corner>(field);
            Rlgl.SetVertexAttribute(place, parts, type, isNormalised, sizeof(Corner), offset);
            Rlgl.EnableVertexAttribute(place);
        }
    }
}
