using System.Buffers.Binary;
using System.Globalization;

namespace ContentBuilder.Models.People;

/// <summary>The list of the sets of clothes that a new character can choose from. Numbers are big-endian.</summary>
public sealed class StartClothesMaker : IContentMaker
{
    private const string Source = "figures/start_clothes.csv";
    private const int Unused = 0;

    // Where a piece is worn: the model's slot, and the bit of the equip point.
    private const int HandSlot = 0, ChestSlot = 8, LegSlot = 9;
    private const int HandPoint = 1 << 1, BodyPoint = 1 << 4, LegPoint = 1 << 5;
    private const int Armour = 101;

    public void Make(ContentOutput output)
    {
        byte[][] sets = [.. CsvSource.Rows(output.ReadText(Source)).Select(static row => Set(row.Line, row.Fields))];
        output.Raw("FL000005", [.. Numbers(Unused, sets.Length), .. sets.SelectMany(static set => set)]);
    }

    private static byte[] Set(int line, string[] fields)
    {
        if (fields.Length != 5)
        {
            throw new ContentException(Source, line, "A set has its number, a chest, legs, and the model and kind of a weapon.");
        }
        int[] row = Array.ConvertAll(fields, field => int.TryParse(field, CultureInfo.InvariantCulture, out int number)
            ? number
            : throw new ContentException(Source, line, $"\"{field}\" is no number."));
        byte[] pieceCount = [0, 3];
        return
        [
            .. Numbers(row[0], Unused), .. pieceCount,
            .. Piece(ChestSlot, BodyPoint, row[1]), .. Piece(LegSlot, LegPoint, row[2]), .. Weapon(row[3], row[4]), .. new byte[16],
        ];
    }

    /// <summary>Clothes are textures of the body, so they name no model and no kind of weapon.</summary>
    private static byte[] Piece(int slot, int point, int texture)
    {
        const int MansModel = 0, WomansModel = 0, WeaponType = 0;
        return Numbers(Unused, slot, point, MansModel, WomansModel, texture, WeaponType, Armour, Unused, Unused, Unused, Unused);
    }

    private static byte[] Weapon(int model, int kind)
    {
        const int Texture = 1;
        return Numbers(Unused, HandSlot, HandPoint, model, model, Texture, kind, Unused, Unused, Unused, Unused, Unused);
    }

    private static byte[] Numbers(params int[] values)
    {
        byte[] bytes = new byte[values.Length * 4];
        for (int i = 0; i < values.Length; i++)
        {
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(i * 4), values[i]);
        }
        return bytes;
    }
}
