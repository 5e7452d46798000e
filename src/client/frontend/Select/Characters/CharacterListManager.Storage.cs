using System.Text.Json;
using System.Text.Json.Serialization;

namespace yxMobile;

/// <summary>Keeps the list on the device, so that the next start can show it at once.</summary>
public sealed partial class CharacterListManager
{
    private const string Name = "charaseldata_v300", ScrambleKey = "charlist";

    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true, Converters = { new StoredColour(), new StoredText() } };

    public static string SAVE_ID_CHARASELDATA => BootOption.appStartId.Length > 0 ? $"{Name}_{BootOption.appStartId}" : Name;

    public static bool saveStorageCharaSelData(CharaSelData data)
    {
        try
        {
            return RecordStore.saveCharacterListData(SAVE_ID_CHARASELDATA, JsonSerializer.Serialize(data, s_fields), ScrambleKey);
        }
        catch (Exception e)
        {
            Log.Exception("Storing the characters", e);
            return false;
        }
    }

    /// <returns>Null when there is none that can be read.</returns>
    public static CharaSelData? loadStorageCharaSelData()
    {
        try
        {
            if (RecordStore.loadCharacterListData(SAVE_ID_CHARASELDATA) is { Length: > 0 } json
                && JsonSerializer.Deserialize<CharaSelData>(json, s_fields) is { } list)
            {
                list.m_slotMax = Math.Max(list.m_slotMax, GameDataSet.CHARACTER_SLOTMAX);
                return list;
            }
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            Log.Warning("The stored characters cannot be read");
        }
        return null;
    }

    public static bool deleteStorageCharaSelData()
    {
        RecordStore.deleteCharacterListData(SAVE_ID_CHARASELDATA);
        return true;
    }

    /// <summary>A text that was stored as null reads as an empty one.</summary>
    private sealed class StoredText : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }

    /// <summary>One number: 0xAARRGGBB.</summary>
    private sealed class StoredColour : JsonConverter<Colour>
    {
        public override Colour Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            int value = reader.GetInt32();
            return Colour.FromBytes((byte)(value >> 16), (byte)(value >> 8), (byte)value, (byte)(value >> 24));
        }

        public override void Write(Utf8JsonWriter writer, Colour value, JsonSerializerOptions options)
        {
            writer.WriteNumberValue(Byte(value.A) << 24 | Byte(value.R) << 16 | Byte(value.G) << 8 | Byte(value.B));

            static int Byte(float part) => (int)(Math.Clamp(part, 0, 1) * 255);
        }
    }
}
