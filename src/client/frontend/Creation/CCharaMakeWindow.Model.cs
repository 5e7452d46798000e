using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>The model on show, and the clothes that it wears once it has a class.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>Milliseconds of loading right after a choice.</summary>
    private const int MODEL_PROCEED_LIMIT_TIME_MS = 500;

    private Dictionary<int, EquipOne[][]>? START_DRESSUP_ITEM_TBL;
    private bool m_isEquipModel;

    /// <summary>Null before the first choice.</summary>
    public ORVPlayerCharacter? m_modelCharaCreate { get; private set; }

    private bool makeStartDressupItemTbl()
    {
        if (DownloadLists.getStartDressupData() is { Length: > 0 } data)
        {
            START_DRESSUP_ITEM_TBL = StartDressupList.Read(data);
        }
        return START_DRESSUP_ITEM_TBL is not null;
    }

    /// <param name="updateModel">Only face or hair has changed, so a body that has loaded can stay.</param>
    private void renewCharaViewModel(bool updateModel)
    {
        if (m_createValue is null)
        {
            return;
        }
        EquipOne[]? clothes = null;
        if (m_isEquipModel && (START_DRESSUP_ITEM_TBL is not null || makeStartDressupItemTbl()))
        {
            clothes = START_DRESSUP_ITEM_TBL!.GetValueOrDefault(ServerValue(MCID_DRESSUP_SET_ID))?[ValueOf(MCID_SEX)];
        }

        // Without the list the character still shows, in plain clothes.
        ORVPlayerCharacter model = m_modelCharaCreate ??= new() { m_saveCache = true };
        int body = PreviewModels.BodyOf(ServerValue(MCID_SEX)), face = ServerValue(MCID_FACE);
        Colour skin = Tones.People.Skin[face % Tones.People.Skin.Length];
        if (updateModel && model.getModelNo() == body && model.isModelAndTextureCreated())
        {
            model.setSkinColor(skin, skin, force: false);
        }
        else
        {
            PreviewModels.Rebuild(model, body, skin, skin);
        }
        PreviewModels.Shape(model, getClassId(), face, ServerValue(MCID_HAIRTYPE), ServerValue(MCID_HAIRCOLOR));
        PreviewModels.Dress(model, clothes);
        CharaChangeMotion.TakeStance(model);
        model.proceed(0, MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        model.findLinkModel()?.attachParticle(model.getScale() / 100f);
        View.attachModel(model);
    }

    private void ProceedModel(float seconds)
    {
        if (m_modelCharaCreate is not { } model)
        {
            return;
        }
        CharaChangeMotion.TakeStance(model);
        model.proceed(seconds, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        View.Tint = Tones.Studio;
    }
}
