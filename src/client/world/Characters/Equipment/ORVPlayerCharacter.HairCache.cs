namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    /// <summary>A hair that was built in one colour. The default hair has -1 for both numbers.</summary>
    public sealed record HairAttachInfo(int m_modelId, int m_texId, AttachMdl m_attachMdl);

    /// <summary>Owns every hair that was built for one character, so that going back to one loads nothing.</summary>
    public sealed class HairCache
    {
        public readonly List<HairAttachInfo> m_cache = [];

        public HairAttachInfo? getCache(int modelId, int texId) => m_cache.Find(hair => hair.m_modelId == modelId && hair.m_texId == texId);

        public void addCache(HairAttachInfo info)
        {
            if (getCache(info.m_modelId, info.m_texId) is null)
            {
                m_cache.Add(info);
            }
        }

        public void destroyAll()
        {
            m_cache.ForEach(static hair => hair.m_attachMdl.destroy());
            m_cache.Clear();
        }
    }
}
