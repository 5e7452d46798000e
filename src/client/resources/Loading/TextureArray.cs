namespace yxMobile;

/// <summary>Gives every texture of the models a number. Models describe their textures by these numbers. Main thread.</summary>
public sealed partial class TextureArray
{
    private static TextureArray? s_common;

    /// <summary>By number; null where one is free.</summary>
    private readonly List<TextureInfo?> m_texInfoArray = [];

    /// <summary>Numbers by short name.</summary>
    private readonly Dictionary<string, int> m_nameIdMap = [];

    private readonly Queue<int> m_freeIndexList = new();

    /// <summary>Free numbers count too.</summary>
    public int NumInfo => m_texInfoArray.Count;

    public static TextureArray getCommon() => s_common ??= new();

    public static string getNameOnly(string? name) => ResPool.getNameOnly(name ?? "");

    /// <summary>Takes the texture of that name from the pool.</summary>
    /// <returns>The number; -1 when there is no such texture.</returns>
    public int createFromFile(string name, string? ugcResourceName, int attachId, ResPool resPool, string refName)
    {
        int known = indexOf(name);
        if (known >= 0)
        {
            m_texInfoArray[known]!.incRefCounter(refName);
            return known;
        }
        string holder = refName + ".TextureArray.createFromFile";
        return resPool.getResourceToResourceContainer(name, holder) is { } container ? create(name, ugcResourceName, attachId, container, holder, refName) : -1;
    }

    /// <param name="ugcResourceName">The player-made thing that it is for, or null.</param>
    /// <param name="resContRefName">Who holds the container; this takes the hold over.</param>
    /// <returns>The number.</returns>
    public int create(string name, string? ugcResourceName, int attachId, ResPool.ResourceContainer resCont, string resContRefName, string refName)
    {
        int index = indexOf(name);
        if (index < 0)
        {
            var made = new TextureInfo(this, name, ugcResourceName, attachId, resCont, resContRefName);
            if (m_freeIndexList.TryDequeue(out index))
            {
                m_texInfoArray[index] = made;
            }
            else
            {
                index = m_texInfoArray.Count;
                m_texInfoArray.Add(made);
            }
            m_nameIdMap[made.nameOnly] = index;
        }
        m_texInfoArray[index]!.incRefCounter(refName);
        return index;
    }

    /// <summary>Numbers that do not exist stand for the first texture.</summary>
    public TextureInfoArray? makeTextures(int[]? texIdArray, string refName)
    {
        if (texIdArray is null)
        {
            return null;
        }
        var made = new TextureInfoArray(texIdArray.Length, refName);
        for (int i = 0; i < texIdArray.Length && NumInfo > 0; i++)
        {
            made.set(i, m_texInfoArray[(uint)texIdArray[i] < NumInfo ? texIdArray[i] : 0]);
        }
        return made;
    }

    /// <returns>False when there is no such texture.</returns>
    public bool releaseRefCounter(int index, string refName)
    {
        TextureInfo? info = getTextureInfoFromIndex(index);
        info?.decRefCounter(refName);
        return info is not null;
    }

    /// <summary>It is there, or can be made from the pool.</summary>
    public bool checkCreate(string name, ResPool resPool) => contains(name) || resPool.isExistsResource(name);

    public bool contains(string name) => m_nameIdMap.ContainsKey(getNameOnly(name));

    /// <returns>-1 when there is none.</returns>
    public int indexOf(string name) => m_nameIdMap.TryGetValue(getNameOnly(name), out int index) ? index : -1;

    /// <returns>The short name.</returns>
    [Spare]
    public string getName(int id) => getTextureInfoFromIndex(id)?.nameOnly ?? "";

    public TextureInfo? getTextureInfoFromIndex(int index) => (uint)index < NumInfo ? m_texInfoArray[index] : null;
}
