/*
 * Builds, dresses, advances and destroys the characters on which outfits are previewed. Prize
 * characters live in three parallel arrays that CreatePrizeModels fills from the DRESSUP gacha,
 * the player's own in two arrays indexed by MineModelType. The former are loaded by Load and the
 * latter by PreviewModels.Rebuild; both then pass through Shape, which sets face and hair and
 * hides them, and are handed equipment through their EquipCharacter. ProceedViewModels advances
 * both groups. Arrays of one group are set and cleared together, and null means that the group has
 * not been created.
 */
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>
/// Characters that show prizes: one for each outfit that the gacha recommends, and two of the player's own, on which prizes can be tried. They stand
/// far below the world, invisible until a preview takes them.
/// </summary>
public sealed partial class ItemGachaManager
{
    /// <summary>
    /// Both of the player's own characters stand at MineHeight. Prize character i stands at
    /// FirstPrizeHeight - PrizeHeightStep * i, so the third (i = 2) is at -23000 and no two prize
    /// characters overlap.
    /// </summary>
    private const int MineHeight = -20000, FirstPrizeHeight = -21000, PrizeHeightStep = 1000;

    // Of one length; null while there are none
    private ORVPlayerCharacter[]? m_viewModelList;
    private EquipCharacter[]? m_equipModelList;
    private ViewModelInfo[]? m_viewModelInfoList;

    // By MineModelType
    private ORVPlayerCharacter[]? m_viewModelMine;
    private EquipCharacter[]? m_equipModelMine;
    /// <summary>
    /// Not checked here against the length of the list: getCurrentViewModel gives null when the
    /// index lies outside it, for instance after the list was destroyed.
    /// </summary>
    private int m_currentViewModelIndex;

    /// <summary>
    /// The values are indexes into the two arrays of the player's own characters. Max equals their
    /// length, 2, so getViewModelMine(Max) gives null. A new kind goes before Max and needs one
    /// more element in both arrays made by createViewModel.
    /// </summary>
    public enum MineModelType
    {
        Prize, InfoWindow, Max
    }

    /// <summary>Makes all of them anew.</summary>
    /// <returns>False without a gacha: then there are only the player's own.</returns>
    public bool createViewModel(string label)
    {
        // The old characters must go first: once the fields hold new arrays, nothing here could
        // reach the old ones to destroy them.
        destroyViewModel();
        m_viewModelMine = [new(), new()];
        m_equipModelMine = [new(), new()];
        foreach ((ORVPlayerCharacter model, EquipCharacter equipment) in m_viewModelMine.Zip(m_equipModelMine))
        {
            createViewModelMine(model, equipment, label);
            model.setPos(new(0, MineHeight, 0));
        }
        // The player's own characters exist by now, so they remain usable even when this returns
        // false.
        return CreatePrizeModels(label);
    }

    /// <summary>Makes those of the gacha anew, and keeps the player's own.</summary>
    public bool recreateViewModel(string label)
    {
        // Without the player's own characters nothing can be kept, so everything is made. The
        // suffix on the label tells this path from a direct call.
        if (m_viewModelMine is null)
        {
            return createViewModel(label + "->recreateViewModel");
        }
        destroyViewModelList();
        return CreatePrizeModels(label);
    }

    /// <summary>Dresses a character as the player.</summary>
    public bool createViewModelMine(ORVPlayerCharacter viewModel, EquipCharacter equipModel, string label)
    {
        PlayerDataSet? me = Game.m_myStatus;
        // Before the player's status is there, sex index 0 stands in, as do default colours and
        // face and hair 0 below.
        int modelNo = PreviewModels.BodyOf(me?.GetSexIndex() ?? 0);
        PreviewModels.Rebuild(viewModel, modelNo, me?.GetSkinBaseColor() ?? default, me?.GetSkinShadowColor() ?? default, label);
        Shape(viewModel, me?.GetFace() ?? 0, me?.GetHairType() ?? 0, me?.GetHairColor() ?? 0);
        // The parity of the body number is passed as the sex: body 3 would give 1, body 4 would
        // give 0.
        equipModel.setBaseEquip(modelNo % 2, viewModel, Game.makeDispEquipInfoItemList(Game.m_itemList, checkDisableAttachId: false), null);
        equipModel.renewViewModel(force: true);
        return true;
    }

    /// <summary>Dresses a character as the gacha recommends.</summary>
    public static bool createViewModel(ItemGachaDataSet dataSet, ORVPlayerCharacter viewModel, EquipCharacter equipModel, int sexType, int modelId, int faceNo,
        int hair, int hairColor, AppExtData? appExtData, string label)
    {
        Load(viewModel, modelId, label);
        Shape(viewModel, faceNo, hair, hairColor);
        // Without outfit data the character is left with a base equipment of no items, and
        // renewViewModel is not called.
        if (appExtData is null)
        {
            equipModel.setBaseEquip(sexType, viewModel, null, null);
            return true;
        }
        // The outfit names its things by pay item id, and they are looked up among the prizes of
        // the same gacha. An id that no prize has, or a prize without an item, yields null here
        // and is dropped by the filter below.
        IEnumerable<ItemDataSet?> worn = (appExtData.m_payItemIdList ?? []).Select(id => dataSet.findPrizeDataFromPayItemId(id)?.m_item);
        IEnumerable<ItemDataSet?> changed = (appExtData.m_transformPayItemIdList ?? []).Select(id => dataSet.findPrizeDataFromPayItemId(id)?.m_transformItem);
        // Comparing with true drops nulls as well as things that are not equipment. Worn items
        // come before transformed ones. When nothing is left, null is passed on instead of an
        // empty array.
        ItemDataSet?[] items = [.. worn.Concat(changed).Where(static item => item?.isCategoryEquip() == true)];
        equipModel.setBaseEquip(sexType, viewModel, items.Length > 0 ? items : null, null);
        equipModel.renewViewModel(force: true);
        return true;
    }

    public void destroyViewModel()
    {
        destroyViewModelList();
        destroyViewModelMine();
    }

    public void destroyViewModelList()
    {
        // Destroy accepts null, so a second call in a row does nothing.
        Destroy(m_viewModelList);
        (m_viewModelList, m_equipModelList, m_viewModelInfoList) = (null, null, null);
    }

    public void destroyViewModelMine()
    {
        Destroy(m_viewModelMine);
        (m_viewModelMine, m_equipModelMine) = (null, null);
    }

    /// <summary>Loads every character anew; what is being tried on stays on.</summary>
    [Spare]
    public void reloadViewModel()
    {
        const string label = nameof(reloadViewModel);
        for (int i = 0; i < getViewModelCount(); i++)
        {
            reloadViewModel(m_viewModelList![i], m_equipModelList![i], label);
        }
        // With no array the length is null, the comparison is false and the loop does not run.
        for (int i = 0; i < m_viewModelMine?.Length; i++)
        {
            // The player may have changed clothes since the character was made, so the base
            // equipment is taken afresh before the model is loaded. Prize characters skip this, as
            // their outfit comes from the gacha.
            m_equipModelMine![i].changeBaseEquip(Game.makeDispEquipInfoItemList(Game.m_itemList, checkDisableAttachId: false),
                Game.m_myStatus.GetAdditionalDressUpInfoDataArray());
            reloadViewModel(m_viewModelMine[i], m_equipModelMine![i], label);
        }
    }

    [Spare]
    public static void reloadViewModel(ORVPlayerCharacter viewModel, EquipCharacter equipModel, string label)
    {
        (int body, int face, int hair, int hairColor) = (viewModel.getModelNo(), viewModel.getFace(), viewModel.getHairModel(), viewModel.getHairTex());
        // The same object is destroyed and loaded again, so body, face and hair are read out
        // beforehand. Shape hides the character, so it has to be shown again after a reload.
        viewModel.destroy(fromCreate: false);
        Load(viewModel, body, label);
        Shape(viewModel, face, hair, hairColor);
        equipModel.renewViewModel(viewModel, force: true);
    }

    /// <summary>
    /// Also true for a gacha that recommends no outfit: the list is then empty, not null.
    /// </summary>
    public bool isCreatedViewModel() => m_viewModelList is not null;

    public int getViewModelCount() => m_viewModelList?.Length ?? 0;

    /// <returns>Null when there is none of that index.</returns>
    public ORVPlayerCharacter? getViewModel(int index) => m_viewModelList?.ElementAtOrDefault(index);

    public ViewModelInfo? getViewModelInfo(int index) => m_viewModelInfoList?.ElementAtOrDefault(index);

    public ORVPlayerCharacter? getCurrentViewModel() => getViewModel(m_currentViewModelIndex);

    public int getCurrentViewModelIndex() => m_currentViewModelIndex;

    public void setCurrentViewModelIndex(int index) => m_currentViewModelIndex = index;

    public bool isCreatedViewModelMine(MineModelType type) => getViewModelMine(type) is not null;

    public ORVPlayerCharacter? getViewModelMine(MineModelType type) => m_viewModelMine?.ElementAtOrDefault((int)type);

    public void hideViewModelAll()
    {
        foreach (ORVPlayerCharacter model in (m_viewModelList ?? []).Concat(m_viewModelMine ?? []))
        {
            model.setVisible(false);
        }
    }

    /// <summary>
    /// Null is ignored, so the result of getViewModel or getViewModelMine can be passed on
    /// unchecked.
    /// </summary>
    public static void proceedViewModel(ORVPlayerCharacter? viewModel, float oneFrameSpeed)
    {
        if (viewModel is not null)
        {
            CharaChangeMotion.TakeStance(viewModel);
            viewModel.proceed(oneFrameSpeed, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        }
    }

    /// <summary>
    /// Overwrites the three arrays without destroying what they hold, so callers call
    /// destroyViewModelList first. Without a gacha the arrays stay null.
    /// </summary>
    private bool CreatePrizeModels(string label)
    {
        if (getItemGachaDataSet(GachaType.DRESSUP) is not { } gacha)
        {
            return false;
        }
        // Indexes count only the entries that are models: if entries 0 and 2 of the gacha are
        // models, their characters have the indexes 0 and 1.
        AppExtData[] entries = [.. (gacha.m_appExtDataList ?? []).Where(static entry => entry.isModel())];
        m_viewModelList = Array.ConvertAll(entries, static _ => new ORVPlayerCharacter());
        m_equipModelList = Array.ConvertAll(entries, static _ => new EquipCharacter());
        m_viewModelInfoList = Array.ConvertAll(entries, static entry => new ViewModelInfo(entry.m_title, entry.m_desc2));
        for (int i = 0; i < entries.Length; i++)
        {
            AppExtData entry = entries[i];
            // A model type of 0 or 1 is a sex, from which BodyOf gets the body; a greater one is
            // itself the body number, so 5 stays 5. The call below passes the unchanged model type
            // as the sex.
            int body = entry.m_modelType > 1 ? entry.m_modelType : PreviewModels.BodyOf(entry.m_modelType);
            createViewModel(gacha, m_viewModelList[i], m_equipModelList[i], entry.m_modelType, body, entry.m_faceNo, entry.m_hairType, entry.m_hairColor, entry,
                label);
            m_viewModelList[i].setPos(new(0, FirstPrizeHeight - PrizeHeightStep * i, 0));
        }
        return true;
    }

    private void ProceedViewModels(float oneFrameSpeed)
    {
        foreach (ORVPlayerCharacter model in m_viewModelList ?? [])
        {
            proceedViewModel(model, oneFrameSpeed);
        }
        foreach (ORVPlayerCharacter model in m_viewModelMine ?? [])
        {
            proceedViewModel(model, oneFrameSpeed);
        }
    }

    /// <summary>
    /// The switches are set before create, and the human model is given only afterwards. Start and
    /// goal alpha are equal, so there is no fade.
    /// </summary>
    private static void Load(ORVPlayerCharacter model, int body, string label)
    {
        model.m_async = true;
        model.m_enableStompSmoke = model.m_enableShaderGlow = false;
        model.create();
        GameDataSet.createHumanModel(model, body, null, label, startAlpha: 1, goalAlpha: 1);
    }

    private static void Shape(ORVPlayerCharacter model, int face, int hair, int hairColor)
    {
        model.setFace(face);
        model.setHair(hair, hairColor);
        model.setVisible(false);
    }

    /// <summary>
    /// Leaves the array itself filled with destroyed characters; callers set their fields to null
    /// right after.
    /// </summary>
    private static void Destroy(ORVPlayerCharacter[]? models)
    {
        foreach (ORVPlayerCharacter model in models ?? [])
        {
            model.destroy(fromCreate: false);
        }
    }

    /// <summary>What the gacha writes about an outfit.</summary>
    public sealed record ViewModelInfo(string m_title, string m_description);
}
