/*
 * Interprets a stack-based glyph program and turns it into closed contours of quadratic curves in
 * an Outline. Run pushes numbers until an operator byte arrives, which Draw or Flex turns into
 * cubic curves relative to the pen. The curves collect in glyph units until Close transforms them,
 * reverses their direction and splits each into two quadratics. A move closes the contour before
 * it, so the last contour needs a call to Close after Run. Stack, pen and hint count carry over
 * into nested routines and are not reset, so an instance serves one glyph.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Runs the program of one glyph of <see cref="PostScriptOutlines"/>.</summary>
internal sealed class PostScriptPen(Outline into, Matrix3x2 transform)
{
    /// <summary>
    /// Counts the outermost program too, so routines nest nine deep; one more ends the glyph.
    /// </summary>
    private const int MaxDepth = 10;

    private readonly List<float> stack = [];
    private readonly List<(Vector2 First, Vector2 Second, Vector2 To)> curves = [];
    private Vector2 start,
        pen;
    /// <summary>
    /// Hints are only counted, because their number sets how many mask bytes follow operators 19
    /// and 20.
    /// </summary>
    private int hints,
        depth;

    /// <summary>Runs a program; false once the glyph has ended.</summary>
    public bool Run(ReadOnlySpan<byte> program, ReadOnlyMemory<byte>[] shared, ReadOnlyMemory<byte>[] own)
    {
        if (++depth > MaxDepth)
            return false;
        for (var i = 0; i < program.Length; i++)
            switch (program[i])
            {
                case 28:
                    stack.Add(BinaryPrimitives.ReadInt16BigEndian(program[(i + 1)..]));
                    i += 2;
                    break;
                case 255:
                    stack.Add(BinaryPrimitives.ReadInt32BigEndian(program[(i + 1)..]) / 65536f);
                    i += 4;
                    break;
                // 255 must be matched before this. Bytes 251 to 254 and the byte after them give
                // -108 to -1131: 252 then 4 is -256 - 4 - 108 = -368.
                case >= 251 and var high:
                    stack.Add(-(high - 251) * 256 - program[++i] - 108);
                    break;
                case >= 247 and var high:
                    stack.Add((high - 247) * 256 + program[++i] + 108);
                    break;
                case >= 32 and var small:
                    stack.Add(small - 139);
                    break;
                case 10 or 29:
                    var routines = program[i] == 10 ? own : shared;
                    // Routine numbers are stored with a bias subtracted that depends on the size
                    // of the table. With 200 routines it is 107, so -107 on the stack means
                    // routine 0.
                    var bias =
                        routines.Length < 1240 ? 107
                        : routines.Length < 33900 ? 1131
                        : 32768;
                    var index = (int)stack[^1] + bias;
                    stack.RemoveAt(stack.Count - 1);
                    // A routine that ends the glyph ends its callers too, so false is passed all
                    // the way up.
                    if (!Run(routines[index].Span, shared, own))
                        return false;
                    break;
                case 11:
                    depth--;
                    return true;
                case 14:
                    return false;
                case 19 or 20:
                    // Numbers still on the stack are hints without an operator of their own. The
                    // mask holds one bit per hint in whole bytes, 9 hints taking (9 + 7) / 8 = 2,
                    // and unless they are skipped they would run as operators.
                    hints += stack.Count / 2;
                    stack.Clear();
                    i += (hints + 7) / 8;
                    break;
                case 12:
                    Flex(program[++i]);
                    stack.Clear();
                    break;
                case var name:
                    Draw(name);
                    stack.Clear();
                    break;
            }
        depth--;
        return true;
    }

    /// <summary>Hands the contour over. These fonts wind the other way round than TrueType ones.</summary>
    public void Close()
    {
        if (curves.Count == 0)
            return;
        // The next contour begins relative to the last point, not to the start.
        var last = pen;
        if (pen != start)
            Line(start.X - pen.X, start.Y - pen.Y);
        pen = last;
        var from = At(curves[^1].To);
        into.MoveTo(from.X, from.Y);
        // Backwards, a segment swaps its ends and its control points, and it ends where the
        // segment before it ended. A contour A, B, C is handed over as A, C, B, A.
        for (var i = curves.Count - 1; i >= 0; i--)
        {
            var to = At(i > 0 ? curves[i - 1].To : start);
            Bend(from, At(curves[i].Second), At(curves[i].First), to);
            from = to;
        }
        into.Close();
        curves.Clear();
    }

    private Vector2 At(Vector2 point) => Vector2.Transform(point, transform);

    /// <summary>Two quadratic curves come close enough to a cubic one.</summary>
    private void Bend(Vector2 from, Vector2 first, Vector2 second, Vector2 to)
    {
        // The cubic's own point at its half, where both quadratics meet. A line with points 0, 1,
        // 2, 3 gives controls 0.75 and 2.25 around 1.5, so it stays straight.
        var middle = (from + 3 * (first + second) + to) / 8;
        var (before, after) = ((from + 3 * first) / 4, (3 * second + to) / 4);
        into.CurveTo(before.X, before.Y, middle.X, middle.Y).CurveTo(after.X, after.Y, to.X, to.Y);
    }

    private void Draw(int name)
    {
        var count = stack.Count;
        switch (name)
        {
            case 1 or 3 or 18 or 23:
                // The division drops an odd number in front, which is the glyph's width: 5 numbers
                // are 2 hints.
                hints += count / 2;
                break;
            case 21:
                // Moves read from the top of the stack, which passes over a width in front.
                Move(stack[^2], stack[^1]);
                break;
            case 22:
                Move(stack[^1], 0);
                break;
            case 4:
                Move(0, stack[^1]);
                break;
            case 5:
                Lines(0, count);
                break;
            case 6 or 7:
                // Lines alternate between across and up; operator 6 begins across, 7 begins up.
                for (var i = 0; i < count; i++)
                    if (i % 2 == 0 == (name == 6))
                        Line(stack[i], 0);
                    else
                        Line(0, stack[i]);
                break;
            case 8:
                Curves(0, count);
                break;
            case 24:
                Curves(0, count - 2);
                Lines(count - 2, count);
                break;
            case 25:
                Lines(0, count - 6);
                Curves(count - 6, count);
                break;
            case 26:
                // One number more than a multiple of four is the sideways start of the first curve
                // only: with 9 numbers, i is 1 and then 5.
                for (var i = count % 4; i + 4 <= count; i += 4)
                    Curve(i == 1 ? stack[0] : 0, stack[i], stack[i + 1], stack[i + 2], 0, stack[i + 3]);
                break;
            case 27:
                for (var i = count % 4; i + 4 <= count; i += 4)
                    Curve(stack[i], i == 1 ? stack[0] : 0, stack[i + 1], stack[i + 2], stack[i + 3], 0);
                break;
            case 30 or 31:
                var isAcross = name == 31;
                for (var i = 0; i + 4 <= count; i += 4, isAcross = !isAcross)
                {
                    // Only the last curve may have a fifth number, which frees its end from being
                    // straight: with 9 numbers it is stack[8], read when i is 4.
                    var last = count - i == 5 ? stack[i + 4] : 0;
                    if (isAcross)
                        Curve(stack[i], 0, stack[i + 1], stack[i + 2], last, stack[i + 3]);
                    else
                        Curve(0, stack[i], stack[i + 1], stack[i + 2], stack[i + 3], last);
                }
                break;
        }
    }

    /// <summary>Two curves that are nearly a line.</summary>
    private void Flex(int name)
    {
        var s = stack;
        switch (name)
        {
            case 34:
                Curve(s[0], 0, s[1], s[2], s[3], 0);
                // Taking back s[2] returns the pen to the height at which it began.
                Curve(s[4], 0, s[5], -s[2], s[6], 0);
                break;
            case 35:
                Curves(0, 12);
                break;
            case 36:
                Curve(s[0], s[1], s[2], s[3], s[4], 0);
                Curve(s[5], 0, s[6], s[7], s[8], -(s[1] + s[3] + s[7]));
                break;
            case 37:
                var (x, y) = (s[0] + s[2] + s[4] + s[6] + s[8], s[1] + s[3] + s[5] + s[7] + s[9]);
                // The last number belongs to the axis that moved further, and the other axis
                // returns to where it began. After a sum of (50, 3) the last curve moves by s[10]
                // across and by -3 up.
                var isFlat = MathF.Abs(x) > MathF.Abs(y);
                Curves(0, 6);
                Curve(s[6], s[7], s[8], s[9], isFlat ? s[10] : -x, isFlat ? -y : s[10]);
                break;
        }
    }

    private void Move(float x, float y)
    {
        // Has to come before the pen moves, because closing draws from the pen back to the old
        // start.
        Close();
        start = pen += new Vector2(x, y);
    }

    private void Lines(int from, int to)
    {
        for (var i = from; i + 2 <= to; i += 2)
            Line(stack[i], stack[i + 1]);
    }

    private void Line(float x, float y)
    {
        var to = pen + new Vector2(x, y);
        // Control points at the thirds make the line a cubic, so that Close can reverse all
        // segments alike.
        curves.Add((Vector2.Lerp(pen, to, 1 / 3f), Vector2.Lerp(pen, to, 2 / 3f), to));
        pen = to;
    }

    private void Curves(int from, int to)
    {
        for (var i = from; i + 6 <= to; i += 6)
            Curve(stack[i], stack[i + 1], stack[i + 2], stack[i + 3], stack[i + 4], stack[i + 5]);
    }

    private void Curve(float x1, float y1, float x2, float y2, float x3, float y3)
    {
        var first = pen + new Vector2(x1, y1);
        var second = first + new Vector2(x2, y2);
        pen = second + new Vector2(x3, y3);
        curves.Add((first, second, pen));
    }
}
