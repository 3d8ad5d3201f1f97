public sealed partial class TextureScaler
{
    /// <summary>A transparent pixel has no colour of its own, so it takes its neighbour's and darkens no edge.</summary>
    public static Color SafeLerpColor(Color a, Color b, float t)
    {
        if (a.a == 0)
            a = b.WithAlpha(0);
        if (b.a == 0)
            b = a.WithAlpha(0);
        return Color.Lerp(a, b, t);
    }

    public static Color ColorLerpUnclamped(Color c1, Color c2, float value) => c1 + (c2 - c1) * value;

    /// <summary>First along the rows, so that the second pass has fewer pixels to read.</summary>
    private void ReduceRows(ThreadData rows)
    {
        for (var y = rows.Start; y < rows.End; y++)
            for (var x = 0; x < newWidth; x++)
                midPixels[y * newWidth + x] = Average(srcPixels, y * oldWidth, 1, oldWidth, invScaleX * x, invScaleX * (x + 1));
    }

    private void ReduceColumns(ThreadData rows)
    {
        for (var y = rows.Start; y < rows.End; y++)
            for (var x = 0; x < newWidth; x++)
                dstPixels[y * newWidth + x] = Average(midPixels, x, newWidth, oldHeight, invScaleY * y, invScaleY * (y + 1));
    }

    /// <summary>
    /// The pixels of a line between two points; those that are only partly between them count for that part, and a colour as much as can be
    /// seen of it.
    /// </summary>
    private static Color Average(Color[] pixels, int first, int step, int count, float from, float to)
    {
        var start = (int)from;
        var end = Math.Min((int)to, count);
        var sum = Color.clear;
        var weights = 0f;
        if (from > start)
            Add(start++, 1 - (from - (int)from));
        if (to > end && end < count)
            Add(end, to - end);
        for (var i = start; i < end; i++)
            Add(i, 1);
        return sum.a == 0 ? Color.clear : (sum * (1 / sum.a)).WithAlpha(sum.a / weights);

        void Add(int index, float weight)
        {
            var pixel = pixels[first + index * step];
            sum += (pixel * pixel.a).WithAlpha(pixel.a) * weight;
            weights += weight;
        }
    }

    private void BlendRows(ThreadData rows)
    {
        for (var y = rows.Start; y < rows.End; y++)
        {
            var fy = invScaleY * y;
            var y0 = Math.Min((int)fy, oldHeight - 1);
            var y1 = Math.Min(y0 + 1, oldHeight - 1);
            for (var x = 0; x < newWidth; x++)
            {
                var fx = invScaleX * x;
                var x0 = Math.Min((int)fx, oldWidth - 1);
                var x1 = Math.Min(x0 + 1, oldWidth - 1);
                var top = SafeLerpColor(srcPixels[y0 * oldWidth + x0], srcPixels[y0 * oldWidth + x1], fx - x0);
                var bottom = SafeLerpColor(srcPixels[y1 * oldWidth + x0], srcPixels[y1 * oldWidth + x1], fx - x0);
                dstPixels[y * newWidth + x] = ColorLerpUnclamped(top, bottom, Math.Clamp(fy - y0, 0, 1));
            }
        }
    }

    private void PointScale(ThreadData rows)
    {
        for (var y = rows.Start; y < rows.End; y++)
            for (var x = 0; x < newWidth; x++)
                dstPixels[y * newWidth + x] = srcPixels[(int)(invScaleX * x) + oldWidth * (int)(invScaleY * y)];
    }

    private void BilinearScale(ThreadData rows)
    {
        var (ratioX, ratioY) = ((oldWidth - 1f) / newWidth, (oldHeight - 1f) / newHeight);
        for (var y = rows.Start; y < rows.End; y++)
        {
            var y0 = (int)(ratioY * y);
            var y1 = Math.Min(y0 + 1, oldHeight - 1);
            for (var x = 0; x < newWidth; x++)
            {
                var x0 = (int)(ratioX * x);
                var x1 = Math.Min(x0 + 1, oldWidth - 1);
                var fx = ratioX * x - x0;
                dstPixels[y * newWidth + x] = ColorLerpUnclamped(
                    ColorLerpUnclamped(srcPixels[y0 * oldWidth + x0], srcPixels[y0 * oldWidth + x1], fx),
                    ColorLerpUnclamped(srcPixels[y1 * oldWidth + x0], srcPixels[y1 * oldWidth + x1], fx),
                    ratioY * y - y0);
            }
        }
    }
}
