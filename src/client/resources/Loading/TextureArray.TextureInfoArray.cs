/*
 * Holds a model's textures by slot, with one hold for each filled slot, so a texture in two slots
 * counts twice. TextureArray.makeTextures fills it through set, and release gives the holds back.
 */
namespace yxMobile;

public sealed partial class TextureArray
{
    /// <summary>The textures of one model. It holds them until it is released.</summary>
    public sealed class TextureInfoArray(int length, string refName)
    {
        private readonly string m_refName = "TextureInfoArray." + refName;
        private TextureInfo?[] m_array = new TextureInfo?[length];

        public int Length => m_array.Length;

        public TextureInfo? this[int index] => at(index);

        /// <returns>Null outside, and where there is none.</returns>
        public TextureInfo? at(int index) => (uint)index < Length ? m_array[index] : null;

        public void set(int index, TextureInfo? info)
        {
            // The cast turns negative numbers into huge ones, so one test covers both ends.
            if ((uint)index >= Length || m_array[index] == info)
            {
                return;
            }
            info?.incRefCounter(m_refName);
            m_array[index]?.decRefCounter(m_refName);
            m_array[index] = info;
        }

        public void release()
        {
            for (int i = 0; i < Length; i++)
            {
                set(i, null);
            }
            // With no slots left, a second release or a late set does nothing.
            m_array = [];
        }
    }
}
