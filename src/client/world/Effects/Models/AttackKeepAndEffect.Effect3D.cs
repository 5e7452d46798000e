namespace gameMainParts;

public sealed partial class AttackKeepAndEffect
{
    /// <summary>One model of an effect, which follows a character.</summary>
    public sealed class Effect3D
    {
        /// <summary>Where an unused model is parked.</summary>
        private static readonly Vector3D ms_initPos = new(-1, -1, -1);

        public ORVPlayerCharacter m_model = new();
        public bool m_disp;
        public int m_effectId = -1;
        public int m_characterGroupId = -1, m_characterId = -1;

        /// <summary>Milliseconds left.</summary>
        public int m_timer;

        /// <summary>When it was last renewed. A full pool gives away the record with the smallest.</summary>
        public long m_startTime;

        /// <summary>The same for all models of one start.</summary>
        public long m_effectCreateIndex;

        /// <summary>Hears of the model's animation as soon as the model has loaded, until this use of the record ends.</summary>
        public Action<LinkModel, LinkModel.AnimationPlayState, ClipState?>? Animated { get; set; }

        public bool Shows(int effectId, int group, int id) => m_disp && m_effectId == effectId && m_characterGroupId == group && m_characterId == id;

        public void attachModel(ORVPlayerCharacter? model)
        {
            if (model is not null)
            {
                m_model.destroy(false);
                m_model = model;
            }
        }

        public void setActiveModel(bool active)
        {
            m_model.setVisibleEngine(active);
            if (!active)
            {
                Animated = null;
                m_model.setPosEngine(ms_initPos);
                if (m_model.findLinkModel() is { } link)
                {
                    link.animationEvent = null;
                    link.endEffect();
                }
            }
            m_model.setActiveEngine(active);
        }

        /// <returns>The model, when it was detached and can be used again.</returns>
        public ORVPlayerCharacter? clear(bool detachModel)
        {
            m_disp = false;
            Animated = null;
            if (!detachModel || !m_model.isModelCreatedAll())
            {
                m_model.destroy(false);
                return null;
            }
            setActiveModel(false);
            ORVPlayerCharacter model = m_model;
            m_model = new();
            return model;
        }
    }
}
