/*
 * Holds one cached model with its key and age, and carries it from its arrival to its reuse or
 * destruction. ModelCache fills a slot with attach, lets update and draw fade the model out and
 * park it, and then either hands it over with detach or ends it with destroy. A parked model stays
 * in its slot and can still be found. A model must belong to one element only, since destroy acts
 * on whatever the element holds.
 */
namespace orv3DEngine;

public sealed partial class ModelCache
{
    /// <summary>A slot of the cache, or an entry of its deletion list.</summary>
    public sealed class DataElm
    {
        private static readonly Vector3D s_parkPosition = new(-1, -1, -1);

        /// <summary>Null in an empty slot.</summary>
        public ORVPlayerCharacter? m_sprite;
        public string? m_keyString;

        /// <summary>How many passes of <see cref="shrink"/> it has stayed.</summary>
        public int m_nouseCount;

        /// <summary>When it came onto the deletion list, in milliseconds.</summary>
        public long m_deleteTime;

        public DataElm()
        {
        }

        /// <summary>
        /// Both elements now refer to the same model, so the source must be detached before either
        /// is destroyed, as Evict does. The deletion time is not copied; it is set when the copy
        /// joins the list.
        /// </summary>
        public DataElm(DataElm other) => (m_sprite, m_keyString, m_nouseCount) = (other.m_sprite, other.m_keyString, other.m_nouseCount);

        public bool empty() => m_sprite is null;

        [Spare]
        public string safeKeyString() => m_keyString ?? "";

        public void attach(ORVPlayerCharacter sprite, string? keyString)
        {
            // Destroys any former occupant, so the model passed in must not be the one already
            // held here.
            destroy();
            m_sprite = sprite;
            m_keyString = keyString;
            m_nouseCount = 0;
            sprite.resetDrawWait();
        }

        /// <returns>The model: inactive, hidden and parked.</returns>
        public ORVPlayerCharacter? detach()
        {
            ORVPlayerCharacter? sprite = m_sprite;
            // Must come before the field is cleared, because Park works on m_sprite.
            Park();
            sprite?.setVisible(false);
            m_sprite = null;
            m_keyString = null;
            return sprite;
        }

        /// <summary>
        /// Leaves m_deleteTime alone, which only entries of the deletion list use. shrink swaps an
        /// empty slot with the last one to close gaps.
        /// </summary>
        public void swap(DataElm r)
        {
            (m_sprite, r.m_sprite) = (r.m_sprite, m_sprite);
            (m_keyString, r.m_keyString) = (r.m_keyString, m_keyString);
            (m_nouseCount, r.m_nouseCount) = (r.m_nouseCount, m_nouseCount);
        }

        /// <summary>
        /// Harmless on an empty slot. The key stays behind, but without a model the slot matches no
        /// search.
        /// </summary>
        public void destroy()
        {
            m_sprite?.destroy(fromCreate: false);
            m_sprite = null;
        }

        public void update()
        {
            if (m_sprite is { } sprite && sprite.isActiveEngine() && sprite.isFadeoutEnd())
            {
                Park();
            }
        }

        /// <returns>Whether it was drawn, still fading out.</returns>
        public bool draw(bool isShow)
        {
            if (m_sprite is not { } sprite || !sprite.isActiveEngine())
            {
                return false;
            }
            // Hiding cuts the fade short and parks the model at once. A fade that has simply ended
            // is left for update to park.
            if (!isShow)
            {
                Park();
            }
            if (!isShow || sprite.isFadeoutEnd())
            {
                return false;
            }
            sprite.fadeoutAlpha(nowZeroAlpha: false);
            sprite.cancelDrawWait();
            sprite.draw();
            return true;
        }

        /// <param name="keyString">Null matches every key.</param>
        internal bool Matches(int modelNo, string? keyString) => m_sprite?.m_modelNo == modelNo && (keyString is null || keyString == m_keyString);

        /// <summary>
        /// Once inactive, the model is passed over by update and draw, so it is parked only once.
        /// </summary>
        private void Park()
        {
            m_sprite?.setActiveEngine(false);
            m_sprite?.setPosEngine(s_parkPosition);
            m_sprite?.hideSkillRangeCircle(null);
        }
    }
}
