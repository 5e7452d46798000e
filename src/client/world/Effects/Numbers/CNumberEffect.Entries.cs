/*
 * Holds the queue of numbers that one slot carries, and the life of each number in it.
 * ChooseCurrent marks the slot as busy, set3DPos gives the views their place, and Animate ages the
 * entries and removes those that have faded. An entry ends by setting its type to
 * NUMBER_EFFECT_TYPE_NONE, which Animate takes as the sign to destroy its view.
 */
namespace gameMainParts;

public sealed partial class CNumberEffect
{
    /// <summary>The numbers of one character.</summary>
    private sealed class CEffectData
    {
        public (int Group, int Id) Target { get; set; } = (0, -9999);

        /// <summary>While it is -1, another character may take the slot.</summary>
        public int Current { get; set; } = NoEntry;

        public List<EffectParam> Entries { get; } = new(NUMBER_EFFECT_MAX);

        public void ChooseCurrent()
        {
            if (Current != NoEntry)
            {
                // Removals do not move Current. After the only entry is removed, 0 is no longer
                // below the count of 0, so the slot becomes free, and a waiting entry is looked
                // for only on the next call.
                Current = Current < Entries.Count ? Current : NoEntry;
            }
            else if ((Current = Entries.FindIndex(static entry => entry.Waits)) != NoEntry)
            {
                Entries[Current].Waits = false;
            }
        }

        public void Animate(float seconds)
        {
            // Goes backwards, so that RemoveAt does not shift entries still to be visited.
            for (int i = Entries.Count - 1; i >= 0; i--)
            {
                EffectParam entry = Entries[i];
                // A number behind the camera gives up the slot but keeps ageing in it.
                if (entry.m_type == NUMBER_EFFECT_TYPE_NONE || entry.m_disableDraw)
                {
                    Current = NoEntry;
                }
                if (entry.m_type != NUMBER_EFFECT_TYPE_NONE)
                {
                    entry.Age(seconds);
                }
                if (entry.m_type == NUMBER_EFFECT_TYPE_NONE)
                {
                    CharacterNumberEffect.DestroyNumberEffect(entry.View);
                    Entries.RemoveAt(i);
                }
            }
        }
    }

    /// <summary>One floating number.</summary>
    private sealed class EffectParam(int drawType, int type, Vector3 pos, int heightType, NumberEffect? view)
    {
        private const float FadePerSecond = 4, LongestDelay = 0.3f;
        private const float FirstPersonAhead = 100, FirstPersonScale = 0.5f, OverHead = 5, HeightWithoutModel = 480;

        public int m_type = type;

        /// <summary>It lies behind the camera.</summary>
        public bool m_disableDraw;

        private readonly Vector3 m_3dPos = pos;
        /// <summary>
        /// Starts at a random time below zero, so numbers made together do not all fade in step.
        /// </summary>
        private float m_animTime = Between(-LongestDelay, 0);
        private float _alpha = 1;

        public bool Waits { get; set; } = true;

        public NumberEffect? View => view;

        public void set3DPos()
        {
            m_disableDraw = false;
            if (drawType == DRAW_TYPE_DIRECT_POS)
            {
                return;
            }
            Vector3 point = m_3dPos.Mirrored();
            float scale = 1;
            if (drawType == DRAW_TYPE_3D_MY_POS)
            {
                // Read anew on each call, so the number follows the player, while DRAW_TYPE_3D_POS
                // stays at its stored point.
                point = Game.m_myPos.m_value.Mirrored();
                if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
                {
                    point += MainCameraUtil.getMainCameraForward() * FirstPersonAhead;
                    scale = FirstPersonScale;
                }
                int height = heightType == HEIGHT_TYPE_HIT_EFFECT ? Game.m_myHitEffectHeight : Game.m_myNameHeight;
                point.Y += height == 0 ? HeightWithoutModel : height + OverHead;
            }
            m_disableDraw = MainCameraUtil.WorldToScreenPointFromMainCamera(point).Z < 0;
            view?.UpdateParam(point.X, point.Y, point.Z, moveX: 0, _alpha, scale);
        }

        public void Age(float seconds)
        {
            m_animTime += seconds;
            float holdSeconds = m_type switch
            {
                NUMBER_EFFECT_TYPE_EXP => 2,
                NUMBER_EFFECT_TYPE_HEAL_SKILL or NUMBER_EFFECT_TYPE_MISS or NUMBER_EFFECT_TYPE_GUARD or NUMBER_EFFECT_TYPE_COUNTERATTACK => 1,
                NUMBER_EFFECT_TYPE_CRIT => 0.8f,
                _ => 0.7f,
            };
            // A normal number that begins at -0.3 starts to fade after about 1 second and is gone
            // some 0.25 seconds later, as the alpha of 1 falls by 4 per second.
            if (m_animTime > holdSeconds && (_alpha -= FadePerSecond * seconds) <= 0)
            {
                _alpha = 0;
                m_type = NUMBER_EFFECT_TYPE_NONE;
            }
        }
    }
}
