namespace yxMobile;

public sealed partial class TextureArray
{
    /// <summary>One texture with its number. The picture itself belongs to a container of the pool.</summary>
    public sealed class TextureInfo(TextureArray texArray, string name, string? ugcResourceName, int attachId,
        ResPool.ResourceContainer resCont, string resContRefName)
    {
        private readonly List<string> m_refNameMap = [];
        private ResPool.ResourceContainer? m_resCont = resCont;

        public string name { get; } = name;

        public string nameOnly { get; } = getNameOnly(name);

        /// <summary>The player-made thing that it is for, or null.</summary>
        public string? ugcResourceName { get; } = ugcResourceName;

        public int attachId { get; } = attachId;

        /// <summary>Null when the container has no texture of that name.</summary>
        public Texture? texture { get; private set; } = resCont.findObject(name, "TextureInfo") as Texture;

        /// <summary>Number of holds.</summary>
        public int refCounter { get; private set; }

        /// <summary>Seconds since the last hold was given back.</summary>
        public float delElapsedTime { get; private set; }

        public void incRefCounter(string name)
        {
            m_refNameMap.Add(name);
            refCounter++;
            texArray.removeDeleteLink(this);
            delElapsedTime = 0;
        }

        /// <summary>Counts even when the name held nothing.</summary>
        public void decRefCounter(string name)
        {
            m_refNameMap.Remove(name);
            if (refCounter > 0 && --refCounter == 0 && m_resCont is { poolType: ResPool.PoolType.NORMAL })
            {
                delElapsedTime = 0;
                texArray.addDeleteLink(this);
            }
        }

        public void addDelElapsedTime(float t) => delElapsedTime += t;

        /// <summary>Forgets the picture, which belongs to the container.</summary>
        public void destroyTexture() => texture = null;

        /// <summary>Gives the container back.</summary>
        public void release()
        {
            destroyTexture();
            if (m_resCont is { } container)
            {
                m_resCont = null;
                container.decRefCounter(resContRefName);
                container.Pool.fastRelease(container.name);
            }
        }
    }
}
