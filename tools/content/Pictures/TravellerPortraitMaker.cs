using ContentBuilder.Atlases;
using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>The portraits of the players that the local server makes up, drawn from their looks: "avatars/traveller", the id, ".png".</summary>
public sealed class TravellerPortraitMaker : IContentMaker
{
    private const string Table = "server/travellers.csv", Top = "top ";

    private static readonly string[] s_grounds = ["A7D3E8", "F2D59A", "F0B9A8", "B7DDB0"];

    public void Make(ContentOutput output)
    {
        string[] lines = output.ReadText(Table).Split('\n'), columns = lines[1].Split(',');
        int looks = Array.IndexOf(columns, "look"), wears = Array.IndexOf(columns, "wears");
        Portraits portraits = new(output);
        foreach ((int line, string[] row) in CsvSource.Rows(string.Join('\n', lines)).Skip(1))
        {
            if (row[looks].Split('|') is not [var sex, var face, var hair, var colour])
            {
                throw new ContentException(Table, line, "A look has four numbers.");
            }
            string? clothes = Array.Find(row[wears].Split('|'), static one => one.StartsWith(Top, StringComparison.Ordinal));
            // Hair colours count from 1.
            Canvas person = portraits.Person(woman: sex == "1", Number(face), Number(hair), Number(colour) - 1, clothes is null ? 0 : Number(clothes[Top.Length..]));
            Canvas picture = new(person.Width, person.Height);
            Array.Fill(picture.Pixels, new(Paint.Hex(s_grounds[line % s_grounds.Length]), 1));
            picture.Draw(person);
            output.BuiltIn($"avatars/traveller{row[0]}.png", picture.ToPng());
        }

        static int Number(string text) => int.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
