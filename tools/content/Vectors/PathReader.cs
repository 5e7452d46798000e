/*
 * Turns path text into an Outline of straight pieces in one pass from left to right. The private
 * Read picks the command letters, and Step reads the numbers each one needs and moves the pen.
 * Curves and arcs are cut into short pieces that go through LineTo into the current line, which
 * End hands to the outline. The reader keeps its place in the text, the pen and the last handle in
 * fields, so one instance serves one text.
 */
using System.Globalization;

namespace ContentBuilder.Vectors;

/// <summary>Reads the "d" of an SVG path: every command, absolute and relative.</summary>
public sealed class PathReader
{
    private readonly string _text;
    private readonly float _fine;
    private readonly Outline _outline = new();
    private readonly List<Vector2> _line = [];
    /// <summary>
    /// The pen, the point to which "Z" returns, and the control point that "S" and "T" mirror.
    /// </summary>
    private Vector2 _at, _start, _lastHandle;
    private char _lastKind;
    private int _i;

    private PathReader(string text, float fine) => (_text, _fine) = (text, fine);

    /// <param name="fine">How far a straight piece may be off the true curve, in units of the path.</param>
    /// <exception cref="FormatException">The text is no path.</exception>
    public static Outline Read(string text, float fine) => new PathReader(text, fine).Read();

    private Outline Read()
    {
        char command = '\0';
        while (Skip())
        {
            char c = _text[_i];
            // "e" is left out because it belongs to numbers as the sign of an exponent.
            if (char.IsAsciiLetter(c) && c is not ('e' or 'E'))
            {
                command = c;
                _i++;
            }
            else if (command is '\0' or 'z' or 'Z')
            {
                throw new FormatException($"A path holds \"{c}\" at {_i} where a command belongs.");
            }
            Step(command);
            // Numbers without a new letter repeat the command, but after a move they mean lines:
            // "M0 0 5 5" draws from (0, 0) to (5, 5).
            command = command switch { 'm' => 'l', 'M' => 'L', _ => command };
        }
        End(false);
        return _outline;
    }

    private void Step(char command)
    {
        // Taken once before the pen moves, so the handles and the end of a relative curve all
        // count from the same point.
        Vector2 origin = char.IsLower(command) ? _at : default;
        char kind = char.ToUpperInvariant(command);
        Vector2 handle = _at;
        switch (kind)
        {
            case 'M':
                End(false);
                // No point is stored yet; LineTo does that when a line follows, so a move alone
                // leaves no contour.
                _at = _start = origin + Point();
                break;
            case 'L':
                LineTo(origin + Point());
                break;
            case 'H':
                LineTo(new Vector2(origin.X + Number(), _at.Y));
                break;
            case 'V':
                LineTo(new Vector2(_at.X, origin.Y + Number()));
                break;
            case 'C':
                Vector2 first = origin + Point();
                handle = origin + Point();
                Cubic(first, handle, origin + Point());
                break;
            case 'S':
                // Mirrors the last handle at the pen for a smooth join: with the pen at (10, 0)
                // and the handle at (8, 3) it is (12, -3). After another kind of command the pen
                // itself serves.
                first = _lastKind is 'C' or 'S' ? 2 * _at - _lastHandle : _at;
                handle = origin + Point();
                Cubic(first, handle, origin + Point());
                break;
            case 'Q':
                handle = origin + Point();
                Quadratic(handle, origin + Point());
                break;
            case 'T':
                handle = _lastKind is 'Q' or 'T' ? 2 * _at - _lastHandle : _at;
                Quadratic(handle, origin + Point());
                break;
            case 'A':
                Vector2 radius = Point();
                float turn = Number() * MathF.PI / 180;
                bool large = Flag(), clockwise = Flag();
                Arc(radius, turn, large, clockwise, origin + Point());
                break;
            case 'Z':
                End(true);
                // A command after "Z" other than a move starts a new contour from here.
                _at = _start;
                break;
            default:
                throw new FormatException($"A path holds the unknown command \"{command}\".");
        }
        (_lastHandle, _lastKind) = (handle, kind);
    }

    private void End(bool closed)
    {
        if (_line.Count > 0)
        {
            _outline.Add(_line, closed);
            // The list can be used again because Outline.Add copies the points.
            _line.Clear();
        }
    }

    private void LineTo(Vector2 to)
    {
        if (_line.Count == 0)
        {
            _line.Add(_at);
        }
        _line.Add(to);
        _at = to;
    }

    /// <summary>
    /// A quadratic curve equals the cubic one whose handles lie two thirds of the way from each end
    /// to its single handle.
    /// </summary>
    private void Quadratic(Vector2 handle, Vector2 to) =>
        Cubic(_at + (handle - _at) * (2 / 3f), to + (handle - to) * (2 / 3f), to);

    private void Cubic(Vector2 a, Vector2 b, Vector2 to)
    {
        // Kept because LineTo moves the pen while the curve still needs its start.
        Vector2 from = _at;
        // The second difference bounds how far a chord lies off the curve.
        float bend = MathF.Max((from - 2 * a + b).Length(), (a - 2 * b + to).Length());
        // The error falls with the square of the number of pieces: a bend of 12 at a fineness of
        // 0.02 gives the root of 450, so 22 pieces. A straight curve has a bend of 0 and gets one.
        int pieces = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(0.75f * bend / _fine)), 1, 200);
        for (int i = 1; i < pieces; i++)
        {
            float t = i / (float)pieces, u = 1 - t;
            LineTo(u * u * u * from + 3 * u * u * t * a + 3 * u * t * t * b + t * t * t * to);
        }
        // Ends on the exact point, so rounding in the formula does not carry over into the next
        // command.
        LineTo(to);
    }

    // From the end points to the centre, as the SVG standard's appendix on arcs works it out.
    private void Arc(Vector2 radius, float turn, bool large, bool clockwise, Vector2 to)
    {
        radius = Vector2.Abs(radius);
        // Without a radius the arc is a straight line. An end equal to the pen adds a repeat that
        // Outline.Add drops, and must not reach the divisions below.
        if (radius.X == 0 || radius.Y == 0 || to == _at)
        {
            LineTo(to);
            return;
        }
        Matrix3x2 turned = Matrix3x2.CreateRotation(turn);
        Vector2 half = Vector2.Transform((_at - to) / 2, Matrix3x2.CreateRotation(-turn));
        float tooFar = (half / radius).LengthSquared();
        if (tooFar > 1)
        {
            // Radii too short to span both ends grow until they just do: from (0, 0) to (10, 0) a
            // radius of 1 becomes 5.
            radius *= MathF.Sqrt(tooFar);
        }
        Vector2 r2 = radius * radius, h2 = half * half;
        float below = r2.X * h2.Y + r2.Y * h2.X;
        // Two ellipses fit both ends, and the flags choose the centre by the sign. Max catches a
        // root of slightly less than zero after the radii have grown.
        float factor = MathF.Sqrt(MathF.Max(0, (r2.X * r2.Y - below) / below)) * (large == clockwise ? -1 : 1);
        Vector2 middle = factor * new Vector2(radius.X * half.Y / radius.Y, -radius.Y * half.X / radius.X);
        Vector2 centre = Vector2.Transform(middle, turned) + (_at + to) / 2;
        Vector2 p0 = (half - middle) / radius, p1 = (-half - middle) / radius;
        // The difference of two angles may run the wrong way round; a full turn added or taken off
        // below gives it the direction asked for.
        float start = MathF.Atan2(p0.Y, p0.X), sweep = MathF.Atan2(p1.Y, p1.X) - start;
        if (clockwise && sweep < 0)
        {
            sweep += 2 * MathF.PI;
        }
        else if (!clockwise && sweep > 0)
        {
            sweep -= 2 * MathF.PI;
        }
        // The angle whose chord lies just the allowed distance off the circle. For a radius of 10
        // and a fineness of 0.02 it is about 0.126, so half a circle takes 25 pieces.
        float step = 2 * MathF.Acos(1 - MathF.Min(0.5f, _fine / MathF.Max(radius.X, radius.Y)));
        int pieces = Math.Clamp((int)MathF.Ceiling(MathF.Abs(sweep) / step), 1, 200);
        for (int i = 1; i < pieces; i++)
        {
            (float sin, float cos) = MathF.SinCos(start + sweep * i / pieces);
            LineTo(centre + Vector2.Transform(radius * new Vector2(cos, sin), turned));
        }
        LineTo(to);
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so X is read before Y.
    /// </summary>
    private Vector2 Point() => new(Number(), Number());

    private bool Skip()
    {
        while (_i < _text.Length && (char.IsWhiteSpace(_text[_i]) || _text[_i] == ','))
        {
            _i++;
        }
        return _i < _text.Length;
    }

    // Flags may stand without a gap before the next number.
    private bool Flag() => Skip() && _text[_i] is '0' or '1' ? _text[_i++] == '1' : throw new FormatException($"A path lacks a flag of an arc at {_i}.");

    /// <summary>
    /// Reads the longest run that can be one number, since paths may leave out the gaps: "10-5"
    /// gives 10 and -5, and "0.5.5" gives 0.5 and 0.5. A sign counts only at the start or right
    /// after the exponent letter. An empty run fails to parse and throws.
    /// </summary>
    private float Number()
    {
        Skip();
        int start = _i;
        bool point = false, exponent = false;
        for (; _i < _text.Length; _i++)
        {
            char c = _text[_i];
            bool first = _i == start || _text[_i - 1] is 'e' or 'E';
            if (char.IsAsciiDigit(c) || (c is '-' or '+' && first))
            {
                continue;
            }
            if (c == '.' && !point && !exponent)
            {
                point = true;
            }
            else if (c is 'e' or 'E' && !exponent)
            {
                exponent = true;
            }
            else
            {
                break;
            }
        }
        return float.TryParse(_text.AsSpan(start, _i - start), NumberStyles.Float, CultureInfo.InvariantCulture, out float v)
            ? v : throw new FormatException($"A path lacks a number at {start}.");
    }
}
