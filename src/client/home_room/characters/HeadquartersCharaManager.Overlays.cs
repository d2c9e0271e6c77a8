namespace Veylorn;

// The balloons and icons of all residents together.
public sealed partial class HeadquartersCharaManager
{
    const float BoomSeconds = 2;

    readonly List<Headquarters2DBase> _hq2ds = [];

    /// <summary>The wishes for presents among them.</summary>
    readonly List<HeadquartersActionIcon> _hqicons = [];
    float _timer;

    /// <summary>The wishes show the item of the boom, in turn with each resident's own.</summary>
    bool _boomIcon;

    static bool IsBoom => DataManager.headquarters.belovedItem.IsBoom();

    /// <summary>It leaves the list with its end.</summary>
    public void AddHq2D(Headquarters2DBase overlay) => _hq2ds.Add(overlay);
    public void AddHqIcon(HeadquartersActionIcon icon) => _hqicons.Add(icon);

    public void SetIconCharasNormalMode()
    {
        foreach (var chara in _activeCharas)
            if (SeqHeadquarters.HasBelovedAction(chara.Cid))
                chara.SetBelovedIcon();
            else
                chara.DestroyActionIcon();
    }

    public void SetIconCharasPresentMode()
    {
        foreach (var chara in _activeCharas)
            if (IsInDialogue(chara))
                chara.DestroyActionIcon();
            else
                chara.SetPresentItemIcon();
        SetBoomIcon(IsBoom);
        ResetIconFactor();
    }

    /// <summary>All icons pulse in step from now on.</summary>
    public void ResetIconFactor()
    {
        _timer = 0;
        foreach (var icon in _hqicons)
            icon.ResetTweenFactor();
    }

    protected override void OnFrame()
    {
        SortCharas2D();
        ChangeBoomIcon();
    }

    void SortCharas2D()
    {
        _hq2ds.RemoveAll(static overlay => !overlay);
        _hqicons.RemoveAll(static icon => !icon);
        _hq2ds.Sort();
        for (var i = 0; i < _hq2ds.Count; i++)
            _hq2ds[i].SetOrder(i);
    }

    void ChangeBoomIcon()
    {
        if (IsBoom)
            _timer += Time.Delta;
        if (IsBoom ? _timer <= BoomSeconds : !_boomIcon)
            return;
        _timer = 0;
        SetBoomIcon(!_boomIcon);
    }

    void SetBoomIcon(bool showsBoom)
    {
        _boomIcon = showsBoom;
        foreach (var icon in _hqicons)
            icon.SetActiveBoomIcon(showsBoom);
    }
}
