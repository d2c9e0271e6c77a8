using static Veylorn.AssetBundleManager;

namespace Veylorn;

/// <summary>A piece of furniture that shows a character.</summary>
public abstract partial class CharaGoodsInteriorBase : Component
{
    public enum GoodsType { None, Figure, Tapestry, Portrait }

    /// <summary>Bit numbers of the attributes.</summary>
    public enum GoodsAttr { kChangeForm, kInvisible, kSinglePortrait }

    public enum LoadError { kOK, kUnknown, kCIDError, kNullMaterial, kBundleLoadError, kCancel, kBundlePathOrFilenameError, kNullBundleSetting, kNoSelectChara }

    /// <summary>One asset to load, and who takes it.</summary>
    protected readonly record struct LoadWaitData(Type _bundleType, string _bundlePath, string _bundleName, Action<object> _callback);

    /// <summary>The opacity of one who has turned invisible.</summary>
    protected const float Faint = 0.4f;

    protected LoadError _loadErrorNo;

    string _goodsName = "";
    long _attr;
    InteriorAttachObjectBundleInfo? _attachObjectBundleInfo;

    /// <summary>Made when it is first needed: the copies of a template must not share one.</summary>
    InteriorAssetBundleInfo Bundles => field ??= new();

    public string GoodsName => _goodsName;

    /// <summary>0 for nobody; below 0 for one to be drawn.</summary>
    public int TargetCID { get; private set; }

    public string TargetCharaName { get; private set; } = "";
    public string TargetCharaTitle { get; private set; } = "";
    public bool IsPlain => TargetCID < 1;
    public bool IsLoadError => _loadErrorNo != LoadError.kOK;

    protected charaParameter? Target => IsPlain ? null : DataManager.chara.get(TargetCID);

    public LoadError GetLoadError() => _loadErrorNo;
    public void ClearError() => _loadErrorNo = LoadError.kOK;

    public long GetAttr() => _attr;
    public void SetAttr(long attr) => _attr = attr;
    public void ClearAttr() => _attr = 0;
    public void XorAttrFlag(GoodsAttr bit) => _attr ^= 1L << (int)bit;
    public bool IsAttrFlag(GoodsAttr bit) => (_attr >> (int)bit & 1) != 0;

    public virtual GoodsType GetGoodsType() => GoodsType.None;
    public virtual void Initialize() { }

    /// <summary>Which attributes make a difference for the character that is shown.</summary>
    public virtual bool IsChangeFormGoods() => false;
    public virtual bool IsInvisibleGoods() => false;
    public virtual bool IsSinglePortrait() => false;

    /// <summary>Shows that character in place of the last one.</summary>
    public IEnumerator LoadDataRoutine(int targetCID)
    {
        (_loadErrorNo, TargetCID, TargetCharaName, TargetCharaTitle) = (LoadError.kOK, Draw(targetCID), "", "");
        if (TargetCID < 0)
        {
            _loadErrorNo = LoadError.kCIDError;
            yield break;
        }
        DestroyGoods();
        if (Target is { } chara)
            (TargetCharaName, TargetCharaTitle) = (chara.name, charaParameter.IsMainHero(chara.cid) ? "" : chara.title);
        else if (!IsPlain)
            _loadErrorNo = LoadError.kUnknown;
        yield return Show(Target);
        if (!this)
            yield break;
        RecreateInteriorSelectCube();
        if (!IsPlain)
            _lastLoadTargetCID = TargetCID;
    }

    /// <summary>Takes away what it has put up, and lets its assets go.</summary>
    public void DestroyGoods()
    {
        if (_attachObjectBundleInfo is { } attached)
        {
            InteriorGimmickManager.Instance?.DestroySearchGimmickObject(attached.Object);
            attached.BundleInfo.Release();
            attached.Object.DestroyNow();
        }
        _attachObjectBundleInfo = null;
        Bundles.Release();
    }

    public static bool IsInvisibleCharactorGoods(int cid) => DataManager.chara.get(cid) is { } chara
        && chara.skillid.Skip(1).Append(chara.s_ability).Concat(chara.GetBossPatternList().SelectMany(SkillLook.StepsOf).Select(static step => step.s_ability))
            .Select(DataManager.skill.get).Any(IsInvisibleSkillParam);

    /// <param name="chara">None for plain goods.</param>
    protected abstract IEnumerator Show(charaParameter? chara);

    protected override void OnDestroy() => Bundles.Release();

    protected IEnumerator LoadDataRoutineWaitUtil(params List<LoadWaitData> loads)
    {
        var open = loads.Count;
        foreach (var load in loads)
            AssetBundleManager.Get().LoadRequest(load._bundleType, load._bundlePath, load._bundleName, ePriority.Normal, (_, asset) =>
            {
                open--;
                if (!this)
                    return;
                Bundles.Hold(asset);
                load._callback(asset.assetObject);
            });
        while (open > 0 && AssetBundleManager.Get().GetLoadRequestNum() > 0)
            yield return null;
        if (open > 0 || !this)
            _loadErrorNo = LoadError.kBundleLoadError;
    }

    /// <summary>Puts up what the server has ready made for a character.</summary>
    protected IEnumerator ShowTemplate(string name, SceneObject node, Action<SceneObject>? adjust = null)
    {
        SceneObject? original = null;
        yield return LoadDataRoutineWaitUtil(new LoadWaitData(typeof(SceneObject), $"Bundle/{HeadquartersInteriorLoader.Folder}", name, asset => original = (SceneObject)asset));
        if (IsLoadError)
            yield break;
        var model = original!.Clone(node);
        adjust?.Invoke(model);
        yield return Attach(model);
    }

    /// <summary>Makes a model part of the piece, with its scripts and their sounds.</summary>
    protected IEnumerator Attach(SceneObject model)
    {
        HeadquartersBaseData.SetLayerSub(model, Object.Layer == Layers.Default ? HeadquartersBaseData.LayerEffect : Object.Layer, bForce: false);
        InteriorManager.SetInteriorTag(model, InteriorManager.TagInterior);
        _attachObjectBundleInfo = model.Add<InteriorAttachObjectBundleInfo>();
        InteriorGimmickManager.Instance?.SearchGimmickAttachObject(_attachObjectBundleInfo);
        return _attachObjectBundleInfo.BundleInfo.ExecRequestBundleLoad();
    }

    /// <summary>A ready-made model may bring colliders of its own.</summary>
    void RecreateInteriorSelectCube() => InteriorManager.searchParentInteriorObject(Object)?.SearchCollider();

    static bool IsInvisibleSkillParam(skillParameter? skill) =>
        skill is not null && (skill.sub ?? []).Select(DataManager.skill.get).Append(skill).Any(static row => row is not null && IsInvisibleAbility(row.ability));

    static bool IsInvisibleAbility(ABILITY_TYPE ability) => ability is ABILITY_TYPE.Invisible or ABILITY_TYPE.Invisible2 or ABILITY_TYPE.SA_Invisible;
}
