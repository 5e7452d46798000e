/*
 * Keeps one picture and a count of its holds by name. The count decides nothing here: the picture
 * goes when destroy is called, however many holds are left.
 */
namespace yxMobile;

public sealed partial class ResPool
{
    /// <summary>A picture that was a resource of its own.</summary>
    public sealed class TextureResource(Texture texture)
    {
        private readonly List<string> m_refNameMap = [];

        public Texture? texture { get; private set; } = texture;

        public int refCounter { get; private set; }

        [Spare]
        public void incRefCounter(string name)
        {
            m_refNameMap.Add(name);
            refCounter++;
        }

        [Spare]
        public void decRefCounter(string name)
        {
            m_refNameMap.Remove(name);
            // Stops at zero, so giving back too often cannot make the count negative.
            refCounter = Math.Max(0, refCounter - 1);
        }

        public void destroy()
        {
            Scene.DestroyNow(texture);
            texture = null;
        }
    }
}
