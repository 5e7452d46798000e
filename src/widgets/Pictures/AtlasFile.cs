/*
 * Turns the JSON description of an atlas into an Atlas with its textures. Read walks the "sprites"
 * object, gets the numbers of each sprite through Four and Sides, then loads the first picture and
 * any further pages through the caller's function. A missing "sprites" or "picture" or a value of
 * the wrong kind raises an exception that Read turns into a log line and null, so no half-read
 * atlas gets out.
 */
using System.Text.Json;

namespace Widgets;

/// <summary>Reads the list of sprites that lies beside the picture of an atlas; docs/content.md tells its form.</summary>
public static class AtlasFile
{
    /// <param name="list">The JSON file.</param>
    /// <param name="picture">Gives the texture by the name that the list tells.</param>
    /// <returns>Null, with a line in the log, when the list cannot be read.</returns>
    public static Atlas? Read(string name, ReadOnlyMemory<byte> list, Func<string, Texture?> picture)
    {
        try
        {
            using var document = JsonDocument.Parse(list);
            JsonElement root = document.RootElement;
            var sprites = new List<AtlasSprite>();
            foreach (JsonProperty sprite in root.GetProperty("sprites").EnumerateObject())
            {
                // Fractions are cut off: 12.9 becomes 12. Without "at" the sprite lies at 0, 0 and
                // has no size.
                float[] at = Four(sprite.Value, "at");
                sprites.Add(new(sprite.Name, (int)at[0], (int)at[1], (int)at[2], (int)at[3])
                {
                    Page = sprite.Value.TryGetProperty("page", out JsonElement page) ? page.GetInt32() : 0,
                    Border = Sides(sprite.Value, "border"),
                    Padding = Sides(sprite.Value, "padding"),
                    Reach = Sides(sprite.Value, "reach"),
                });
            }
            float perUnit = root.TryGetProperty("pixelsPerUnit", out JsonElement number) ? number.GetSingle() : 1;
            // The spread runs Page for the whole list here, while the document is still open. A
            // texture that is null keeps its place, so the page numbers of the sprites still fit.
            Texture?[] more = root.TryGetProperty("morePages", out JsonElement pages) ? [.. pages.EnumerateArray().Select(Page)] : [];
            // PixelSize is the inverse: 2 pixels per unit give 0.5. Zero or less counts as 1,
            // which also avoids the division by zero.
            return new Atlas(name, Page(root.GetProperty("picture")), sprites) { MorePages = more, PixelSize = perUnit > 0 ? 1 / perUnit : 1 };
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException or IndexOutOfRangeException)
        {
            Log.Error($"The atlas {name} cannot be read: {e.Message}");
            return null;
        }

        Texture? Page(JsonElement file)
        {
            Texture? texture = picture(file.GetString() ?? "");
            if (texture is not null)
            {
                texture.Filter = TextureFilter.Trilinear;
                texture.Premultiply();
                texture.Prepare();
            }
            return texture;
        }
    }

    /// <summary>The file counts top, right, bottom, left.</summary>
    private static Vector4 Sides(JsonElement sprite, string property)
    {
        float[] sides = Four(sprite, property);
        // Turned round into the order left, bottom, right, top: 1, 2, 3, 4 in the file become 4,
        // 3, 2, 1.
        return new(sides[3], sides[2], sides[1], sides[0]);
    }

    private static float[] Four(JsonElement sprite, string property)
    {
        float[] four = new float[4];
        if (sprite.TryGetProperty(property, out JsonElement values))
        {
            for (int i = 0; i < 4; i++)
            {
                // A list with fewer than four values throws here, and Read catches it; values
                // after the fourth are ignored.
                four[i] = values[i].GetSingle();
            }
        }
        return four;
    }
}
