namespace ContentBuilder.Models.People;

/// <summary>The head without hair. Eyes and mouth are pictures, so that they can blink and talk.</summary>
public static class Head
{
    public const string LeftEye = "face00_eye_left", RightEye = "face00_eye_right", Mouth = "face00_mouth";

    private const int Near = 14;
    private const string Any = Paint.White;
    private static readonly Vector3 s_centre = new(0, (float)Skeleton.HeadY, 0);

    public static Shape Make(int sides = Near, bool pointedEars = false)
    {
        Shape head = Solids.Lathe([(0.03, -0.138), (0.088, -0.118), (0.126, -0.065), (0.145, 0), (0.144, 0.06), (0.112, 0.118), (0.06, 0.146), (0, 0.155)],
            sides, Any, even: true, cap: false, depth: 0.94).In(Swatch.Skin);
        foreach (int x in (int[])[-1, 1])
        {
            head += Solids.Disc(0, 0, 0, 0.017, 0.0095, Any).TurnedX(0.22).TurnedY(x * -0.72).Moved(x * 0.0855, -0.055, -0.0985).In(Swatch.Blush);
            if (sides < Near) // from far away two dark spots do for eyes
            {
                head += Solids.Disc(0, 0, 0, 0.02, 0.034, Any, 5).TurnedY(x * -0.33).Moved(x * 0.0575, -0.02, -0.137).In(Swatch.Dark);
            }
            if (pointedEars)
            {
                head += Solids.Tuft(new(x * 0.12f, 0, 0.01f), new(x * 0.245f, 0.065f, 0.03f), 0.035, Any).In(Swatch.Skin);
            }
        }
        return Placed(head.As(Finish.Skin));
    }

    /// <summary>Three cards close to the face, which the eyes follow to the sides. The eyes' picture holds both open below both closed; the mouth's holds rest beside speech.</summary>
    public static Shape Features() => Placed(
        Card(RightEye, 0.062, 0.118, new(0, 0), new(0.5f, 0.5f)).TurnedY(0.33).Moved(-0.0575, -0.002, -0.1305)
        + Card(LeftEye, 0.062, 0.118, new(0.5f, 0), new(1, 0.5f)).TurnedY(-0.33).Moved(0.0575, -0.002, -0.1305)
        + Card(Mouth, 0.056, 0.042, new(0, 0), new(0.5f, 1)).TurnedX(0.28).Moved(0, -0.071, -0.1225));

    /// <summary>Looks toward -z and shows the picture between two corners.</summary>
    private static Shape Card(string material, double width, double height, Vector2 low, Vector2 high)
    {
        float w = (float)width / 2, h = (float)height / 2;
        return new([new([new(-w, -h, 0), new(-w, h, 0), new(w, h, 0), new(w, -h, 0)], Vector3.One)
        {
            Uv = [low, new(low.X, high.Y), high, new(high.X, low.Y)],
            Uv2 = new Vector2[4],
            Finish = Finish.Skin,
            Material = material,
        }]);
    }

    private static Shape Placed(Shape shape) => shape.Moved(s_centre).Marking().Hang("head");
}
