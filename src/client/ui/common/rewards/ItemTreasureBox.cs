namespace Veylorn;

/// <summary>A treasure box that opens and shows what the player got.</summary>
public sealed partial class ItemTreasureBox : Component
{
    /// <summary>Between these seconds of the clip the box is about to open; a tap goes to their end.</summary>
    const float TapFrom = 0.317f, TapTo = 2.183f;

    public static readonly Color TicketColor = new(1, 1, 0.5f);

    /// <summary>Marks by rank; rank 0 has none.</summary>
    public static readonly IReadOnlyList<string> _rankSpriteName = ["", .. Enumerable.Repeat("create_weapon_status_eff_01", 12)];

    [Ui] SceneObject _nullItem;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] ClipPlayer _animation;
    [Ui(Optional = true)] SceneObject? _fadeBG;
    [Ui] Sprite _rankSprite;
    [Ui] Label _itemText, _arcanaItemNum;
    /// <summary>All of them show the card's name.</summary>
    [Ui] Label[] _arcanaNameTexts;

    /// <summary>The count of what has no name moves up to the box.</summary>
    const float NearBoxY = 32, BelowNameY = 8;

    ItemDetail? _getItem;
    bool _setBG, _playAnim, _stopOnTap;
    string _animName = "";
    float _counter;

    protected override void OnCreate() => _nullItem.Active = false;
    protected override void OnEnable() => Gestures.Listen(this, tap: OnTap);

    public void Initialize(ItemDetail item, bool isArcanaNameIndention) => Initialize(item, setBG: false, isUzu: false, rank: 0, isArcanaNameIndention);

    /// <param name="setBG">Darken what lies behind while the box opens.</param>
    /// <param name="isUzu">The vortex event has boxes of its own.</param>
    /// <param name="isArcanaNameIndention">Break a long name after its sixth letter.</param>
    public void Initialize(ItemDetail item, bool setBG, bool isUzu, int rank, bool isArcanaNameIndention)
    {
        (_getItem, _setBG, _playAnim) = (item, setBG, false);
        ShowIcon(item);
        ShowCount(item);
        _fadeBG?.Active = setBG;
        if (item.treasure is TreasureType.None or TreasureType.Max)
            item.treasure = TreasureType.Normal;
        _animName = $"{(isUzu ? "Uzu_" : "")}TreasurBox{(int)item.treasure - 1:D2}";
        ShowNames(item, isArcanaNameIndention);
        _animation.Stop();
        if (rank > 0)
            ShowRankSprite(rank);
    }

    /// <param name="stopOnTap">A tap shortens the wait for the box to open.</param>
    public void StartAnimation(float delay, bool stopOnTap = true) => (_playAnim, _counter, _stopOnTap) = (true, delay, stopOnTap);

    /// <summary>Plays a clip of the caller's choice.</summary>
    public void StartAnimation(float delay, string animationName)
    {
        _animName = animationName;
        StartAnimation(delay);
    }

    /// <summary>Shows the last moment at once.</summary>
    public void SkipAnimation()
    {
        if (_playAnim)
            Play();
        if (_animation[_animName] is not { } clip)
            return;
        clip.Time = clip.Length;
        _animation.Sample(_animName, clip.Length);
    }

    public bool IsAnimationEnd() => !_playAnim && !_animation.IsPlaying();
    public ItemDetail? GetTreasureItem() => _getItem;

    public void ShowRankSprite(int rank)
    {
        if (rank < 0 || rank >= _rankSpriteName.Count)
        {
            DebugUtils.LogError($"ランクの引数エラー: {rank}");
            return;
        }
        _rankSprite.SpriteName = _rankSpriteName[rank];
        _rankSprite.Object.Active = true;
    }

    /// <summary>The first reward of a conquest looks like any other.</summary>
    public void setConquestFirstReward(bool flag) { }

    protected override void OnFrame()
    {
        if (!_playAnim)
            return;
        if (_counter > 0)
        {
            _counter -= Time.Delta;
            return;
        }
        Play();
        if (!_animName.Contains("_Loop"))
            Sfx.Play(_animName.Contains("_In") ? "SE_TAKARA_OPEN_MAE" : _animName.Contains("_Open") ? "SE_TAKARA_OPEN_ATO" : "SE_TAKARA_OPEN");
    }

    void Play()
    {
        _playAnim = false;
        _nullItem.Active = true;
        _fadeBG?.Active = _setBG;
        _animation.Play(_animName);
    }

    void OnTap(int finger, System.Numerics.Vector2 at)
    {
        if (!_stopOnTap || _animation[_animName] is not { IsPlaying: true, Time: > TapFrom and < TapTo } clip)
            return;
        clip.Time = TapTo;
        _stopOnTap = false;
    }

    void ShowIcon(ItemDetail item)
    {
        var isMaterial = IsMaterialCard(item);
        _commonItemIcon.Object.Active = isMaterial || GetIconFileName(item.type, item.id, small: false).Length > 0;
        if (!isMaterial)
        {
            if (_commonItemIcon.Object.Active)
                _commonItemIcon.Initialize(item.type, item.id, null, null, forceAssignIconName: false);
            return;
        }
        _commonItemIcon.InitializeBundleTexIcon(originalResize: false);
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/Card_Icon", CharaPicture.Icon(item.id), AssetBundleManager.ePriority.Normal, (_, asset) =>
        {
            if (this && _getItem == item)
                _commonItemIcon.SetTextureIcon((Texture)asset.assetObject);
        }, ignoreErr: true);
    }

    void ShowNames(ItemDetail item, bool isArcanaNameIndention)
    {
        var isTicket = item.type == TreasureKind.item && IsSpecialTicket(item.id);
        _itemNum.Object.LocalY = isTicket ? BelowNameY : NearBoxY;
        if (item.type == TreasureKind.item)
        {
            _itemText.Object.Active = isTicket;
            _itemText.Text = isTicket ? GetSpecialTicketName(item.id) : "";
            _itemText.Color = TicketColor;
        }
        var isMaterial = IsMaterialCard(item);
        var name = isMaterial ? GetItemNameByItemDetail(item) : "";
        if (isArcanaNameIndention && name.Length > 6)
            name = name.Insert(6, "\n");
        foreach (var label in _arcanaNameTexts)
            (label.Object.Active, label.Text) = (isMaterial, name);
        _arcanaItemNum.Object.Active = isMaterial;
        _arcanaItemNum.Text = item.val < 2 ? "" : $"×{item.val}";
    }

    static bool IsMaterialCard(ItemDetail item) => item.type is TreasureKind.chara_rf or TreasureKind.weapon_rf;
}
