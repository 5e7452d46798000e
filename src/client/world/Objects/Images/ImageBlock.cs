using System.Buffers;
using System.Text.Unicode;
using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Reads one block of an image of the world. Fields are named by their offsets in version 9; what is missing reads as 0 or the empty text.</summary>
/// <param name="runs">Where the fields lie in this version; null for a block that is the same in all.</param>
internal readonly struct ImageBlock(TbxTransBuf image, int start, RenewLayout.Run[]? runs = null)
{
    /// <summary>Bytes of the widest text field.</summary>
    private const int LongestText = 256;
    private const int MostKnownTexts = 4096;

    /// <summary>Texts of earlier images: the same names come every second, and cost no new memory this way.</summary>
    private static readonly HashSet<string> s_texts = [];

    public int U8(int field) => image.gbuf_lookbyte(At(field));

    public int U16(int field) => image.gbuf_lookbe2(At(field));

    public int I16(int field) => image.gbuf_lookbe2s(At(field));

    public int I32(int field) => image.gbuf_lookbe4(At(field));

    public bool Flag(int field) => U8(field) == 1;

    public Colour Colour(int field) => Graphics.getFloatColorOfColorABGR(I32(field));

    /// <summary>Three numbers of 16 bits in a row.</summary>
    public Vector3 Size(int field) => new(U16(field), U16(field + 2), U16(field + 4));

    /// <summary>Three numbers of 32 bits in a row.</summary>
    public Vector3 Place(int field) => new(I32(field), I32(field + 4), I32(field + 8));

    /// <returns>Empty also for bytes that are no text, or longer than any field.</returns>
    public string Text(int field)
    {
        ReadOnlySpan<byte> bytes = image.LookText(At(field));
        if (bytes.IsEmpty || bytes.Length > LongestText)
        {
            return "";
        }
        Span<char> letters = stackalloc char[bytes.Length];
        bool valid = Utf8.ToUtf16(bytes, letters, out _, out int count, replaceInvalidSequences: false) == OperationStatus.Done;
        return valid ? Known(letters[..count]) : "";
    }

    /// <summary>An entry of a list that begins at the field.</summary>
    public ImageBlock Entry(int field, int index, int size) => new(image, At(field) + index * size);

    /// <summary>This block is an entry of the list of what a character wears.</summary>
    public void ReadAttach(AttachData part, RenewLayout layout)
    {
        part.m_attachId = U16(DORA_OFS_EQUIP_POINT);
        if (layout.Version == 6)
        {
            part.m_modelId = U16(DORA_OFS_MODEL_ID);
            part.m_texId = U16(DOR6Index.DORA_OFS_TEXTURE_ID);
            part.m_weaponType = U16(DOR6Index.DORA_OFS_WEAPON_TYPE);
            part.m_headFlag = 0;
            part.m_ugcResourceName = "";
            return;
        }
        part.m_modelId = layout.Version == 7 ? WideOrShort(DOR7Index.DORA_OFS_MODEL_ID32, DORA_OFS_MODEL_ID) : I32(DORA_OFS_MODEL_ID);
        part.m_texId = layout.Version == 7 ? WideOrShort(DOR7Index.DORA_OFS_TEXTURE_ID32, DORA_OFS_TEXTURE_ID) : I32(DORA_OFS_TEXTURE_ID);
        part.m_weaponType = U16(DORA_OFS_WEAPON_TYPE);
        part.m_headFlag = U8(DORA_OFS_MODEL_HEAD_FLAG);
        part.m_ugcResourceName = Text(DORA_OFS_UGC_RESOURCE_NAME);
    }

    private static string Known(ReadOnlySpan<char> letters)
    {
        if (!s_texts.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(letters, out string? text))
        {
            if (s_texts.Count >= MostKnownTexts)
            {
                s_texts.Clear();
            }
            s_texts.Add(text = new(letters));
        }
        return text;
    }

    private int WideOrShort(int wide, int narrow) => I32(wide) is var id and not 0 ? id : U16(narrow);

    private int At(int field)
    {
        if (runs is null)
        {
            return start + field;
        }
        foreach (RenewLayout.Run run in runs)
        {
            if (field >= run.First && field <= run.Last)
            {
                return start + field - run.Earlier;
            }
        }
        return RenewLayout.Absent;
    }
}
