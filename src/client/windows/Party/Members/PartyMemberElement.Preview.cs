/*
 * Puts a member's character on the card as a moving model. The card's constructor calls
 * CreateStage once, which builds the clipped stage and _preview, and the other methods rely on
 * that. SetCharaView compares new looks with _looks, the ones applied last, and loads the parts
 * that differ. AdvanceModel runs from Frame, picks the pose and moves the animation on.
 * ReleaseViewModel destroys the model when the card goes or another body is needed.
 */
namespace yxMobile;

/// <summary>The member's model. The card owns it.</summary>
public sealed partial class PartyMemberElement
{
    private const int StageWidth = 136, ValueWidth = 150, StageDepth = 1;

    /// <summary>How a body of 48 units fills the stage, and where its feet stand.</summary>
    private const float ModelScale = 3.9f, FeetBelowMiddle = 96, FacingFront = 160;

    private CharaViewRenderPanel _preview = null!;
    private ORVPlayerCharacter? m_viewModel;
    private PartyMemberCard? _looks;

    /// <summary>The member has just become ready, and waves.</summary>
    private bool m_isByeBye;

    /// <summary>Loads only what has changed.</summary>
    public void SetCharaView(PartyMemberCard looks)
    {
        // _looks outlives ReleaseViewModel, so without a model it says nothing about what is
        // loaded, and every part has to load.
        PartyMemberCard? before = m_viewModel is null ? null : _looks;
        _looks = looks;
        // Body and skin go into Rebuild, so a change there makes a new model. That one starts
        // without the old face, hair, scale and equipment, which is why isNew forces those steps
        // too.
        bool isNew = before is null || before.ModelId != looks.ModelId || before.Skin != looks.Skin || before.SkinShadow != looks.SkinShadow;
        if (isNew)
        {
            ReleaseViewModel();
            m_viewModel = PreviewModels.Rebuild(new(), looks.ModelId, looks.Skin, looks.SkinShadow, $"pm_{looks.Name}_{looks.CharacterId}");
        }
        ORVPlayerCharacter model = m_viewModel!;
        if (isNew || before!.Face != looks.Face)
        {
            model.setFace(looks.Face);
        }
        if (isNew || (before!.HairType, before.HairColour) != (looks.HairType, looks.HairColour))
        {
            model.setHair(looks.HairType, looks.HairColour);
        }
        if (isNew || before!.ModelScale != looks.ModelScale)
        {
            model.setScale(looks.ModelScale);
        }
        if (isNew || !WearsSame(before!.Equipment, looks.Equipment))
        {
            // All comes off first, so an item missing from the new equipment does not stay on the
            // model.
            model.detachEquipAll();
            if (looks.Equipment is not null)
            {
                model.setEquipAll(ORVPlayerCharacter.createEquipInfo(looks.Skin, looks.SkinShadow, looks.Equipment));
            }
        }
        if (isNew)
        {
            _preview.AttachModel(model);
        }
    }

    public void ReleaseViewModel()
    {
        if (m_viewModel is { } model)
        {
            _preview.DetachModel();
            model.destroy(fromCreate: false);
            m_viewModel = null;
        }
    }

    private static bool WearsSame(ORVPlayerCharacter.EquipItemInfo[]? before, ORVPlayerCharacter.EquipItemInfo[]? now)
    {
        // Two nulls count as the same. Null against an array, or two lengths, means two different
        // references and so gives false.
        if (before is null || now is null || before.Length != now.Length)
        {
            return before == now;
        }
        for (int i = 0; i < now.Length; i++)
        {
            if ((before[i].m_attachId, before[i].m_modelId, before[i].m_texId, before[i].m_weaponType)
                != (now[i].m_attachId, now[i].m_modelId, now[i].m_texId, now[i].m_weaponType))
            {
                return false;
            }
        }
        return true;
    }

    private void CreateStage(Flow parent, int height)
    {
        Node stage = parent.Row("Stage").Wide(StageWidth).High(height).Node;
        Node layer = DepthStep.Layer(stage, "Clip", StageDepth);
        Panel clip = layer.Get<Panel>()!;
        (clip.Clips, clip.BaseClip) = (true, new(0, 0, StageWidth, height));
        Node model = layer.Add("Model");
        CharaViewModelClip cut = model.Add(new CharaViewModelClip { m_panel = clip, m_modelScaler = model });
        _preview = layer.Add(new CharaViewRenderPanel { m_modelParent = model, m_modelClip = cut });
        // A body of 48 units becomes 48 * 3.9 = 187 high. With its feet 96 below the middle, it
        // ends about 91 above it.
        _preview.m_scaleModel = ModelScale;
        _preview.m_offset = new(0, -FeetBelowMiddle, 0);
        _preview.m_rotModel.Y = FacingFront;
        CharaRenderWindow.LightModels();
    }

    private void AdvanceModel()
    {
        if (m_viewModel is not { } model)
        {
            return;
        }
        m_isByeBye &= model.getAction() != ORVPlayerCharacter.MOTION_BYE_IDLE; // the wave is over
        bool hasGun = model.findWeaponType(GameDataSet.WEAPON_TYPE_GUN);
        // Battle stance and wave exclude each other. A gun goes before a kunai: with both, only
        // the long range flag is set.
        model.setActionForm(new ORVPlayerCharacter.ActionFormFlags
        {
            m_isBattle = !m_isByeBye,
            m_isByeBye = m_isByeBye,
            m_isLongRangeAttack = hasGun,
            m_isUnexpectedTwistAttack = !hasGun && model.findWeaponType(GameDataSet.WEAPON_TYPE_KUNAI),
        });
        model.proceed(FrameTime.RealDelta, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
    }
}
