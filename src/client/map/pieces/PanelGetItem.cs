/*
 * Runs the showing of received rewards as a chain of states. InitEffect fills the panel, hides it
 * and sets StandBy; SetEffect makes it visible and sets Playing. When the clip ends or a tap cuts
 * it short, EndShow goes to TapWait, with FirstMsg in between if an item must be explained first.
 * The next tap sets Done, which the owner sees through IsEffectEnd before it calls DestroyEffect.
 * The message line is a separate object beside the panel, so showing and destroying must handle
 * both.
 */
namespace Veylorn;

/// <summary>Shows what the player has received, and waits for a tap. Its owner fills it, starts it, polls it and destroys it.</summary>
public sealed class PanelGetItem : Component
{
    public enum Type { Get1, Get2, GetVipLoginBonusItem, TextTitle }
    public enum EffectState { StandBy, Playing, FirstMsg, TapWait, Done, Max }

    /// <summary>
    /// The first two are seconds, the last is the distance between neighbouring icons.
    /// </summary>
    const float MessageDelay = 1, ShortestShow = 0.2f, IconPitch = 170;

    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Label[] _txtItemName;
    [Ui] Collider _collider;
    [Ui] ClipPlayer _animation;
    [Ui] Panel _panel;
    [Ui(Optional = true)] SceneObject? _multiRoot, _oneRoot;

    Type _type;
    PanelGetItemInfo? _itemInfo;
    string _msg = "";
    float _counter;
    EffectState _state = EffectState.Max;
    bool _showFirstMsg;

    /// <summary>
    /// Gives null without a parent or when the prefab can't be made, so callers must check. An
    /// unknown type throws even without a parent.
    /// </summary>
    public static PanelGetItem? Create(SceneObject? parent, Type type, bool isMultiple)
    {
        var template = type switch
        {
            Type.Get1 or Type.GetVipLoginBonusItem => isMultiple ? "Map/Panel_GetItems" : "Map/Panel_GetItem",
            Type.Get2 => isMultiple ? "Map/Panel_GetItems2" : "Map/Panel_GetItem2",
            Type.TextTitle => "LoginBonus/Panel_CountDownLoginBonus_GetItem",
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
        var effect = parent ? Resources.Instantiate<PanelGetItem>("2D/Prefab/" + template, parent) : null;
        effect?.SetSeType(type);
        return effect;
    }

    protected override void OnCreate()
    {
        _commonItemIcon.Object.Active = false;
        SetName("");
    }

    public void SetSeType(Type type) => _type = type;
    public bool IsEffectEnd() => _state == EffectState.Done;

    public void InitEffect(ItemDetail item, string? msg, CardResourceManager? resourceManager = null, Texture? dummyIcon = null) =>
        InitEffect(item.type, item.id, item.val, msg, resourceManager, dummyIcon);

    public void InitEffect(TreasureKind kind, int id, long count, string? msg, CardResourceManager? resourceManager, Texture? dummyIcon)
    {
        ShowLayout(isMultiple: false);
        var (iconName, itemName) = ItemTreasureBox.GetIconNameByItemDetail(kind, id);
        // Honor phrases and plates are shown without a count.
        SetName(kind is TreasureKind.honor_phrase or TreasureKind.honor_plate ? itemName : $"{itemName} x {count}");
        _commonItemIcon.Object.Active = iconName.Length > 0 || kind is TreasureKind.chara_rf or TreasureKind.weapon_rf;
        // These two kinds use a card's picture, which comes from a bundle, so they need no icon
        // name.
        if (kind is TreasureKind.chara_rf or TreasureKind.weapon_rf)
            LoadCardIcon(id);
        else if (iconName.Length > 0)
            _commonItemIcon.Initialize(kind, id, resourceManager, dummyIcon, false);
        _showFirstMsg = NeedsExplanation(kind, id);
        StandBy(msg);
    }

    /// <summary>
    /// Null leaves the panel as it was, without going to StandBy. A single item takes the layout
    /// for one, while an empty list takes the one for several and shows no icons.
    /// </summary>
    public void InitEffect(IReadOnlyList<ItemDetail>? items, string? msg)
    {
        if (items is null)
            return;
        if (items is [var only])
        {
            InitEffect(only, msg);
            return;
        }
        ShowLayout(isMultiple: true);
        for (var i = 0; i < items.Count; i++)
        {
            if (Resources.Instantiate<GetItemIconCtrl>("2D/Prefab/Map/GetItemIcon", _multiRoot ?? Object) is not { } icon)
                break;
            var item = items[i];
            icon.Object.LocalPosition = PlaceOf(i, items.Count);
            icon.SetText(item.val >= 2 ? $"x{item.val}" : "");
            icon.SetIconData(ItemTreasureBox.GetIconNameByItemDetail(item).iconName, item.type, item.id);
        }
        _showFirstMsg = items.Any(item => NeedsExplanation(item.type, item.id));
        StandBy(msg);
    }

    /// <summary>Two stand side by side; more take two rows, the upper one the longer.</summary>
    public static System.Numerics.Vector3 PlaceOf(int index, int count)
    {
        // Five items give 3 above and 2 below: x is -170, 0 and 170 at y 99, then -85 and 85 at y
        // -61. Two items stand at x -85 and 85, y 40.
        var upper = count == 2 ? 2 : count - count / 2;
        var (column, columns, y) = index < upper ? (index, upper, count == 2 ? 40 : 99) : (index - upper, count / 2, -61);
        return new((column - (columns - 1) / 2f) * IconPitch, y, 0);
    }

    public void SetEffect()
    {
        Object.Active = true;
        _itemInfo?.Object.Active = true;
        (_counter, _state, _collider.Enabled) = (0, EffectState.Playing, true);
        StartRoutine(ShowMessageLater());

        var sound = SoundManager.GetSePlayer();
        // Get2 plays this in addition to the usual sound below, not in its place.
        if (_type == Type.Get2)
            sound.PlaySE("SE_MISSION_COMPLETE");
        if (_type == Type.GetVipLoginBonusItem)
            sound.PlaySE("SE_GETSUGAKU_GET_01", 0, 0.2f, 0.2f, 1, 1, 2);
        else
            sound.PlaySE("SE_ITEM_GET");
    }

    public void DestroyEffect()
    {
        Object.Active = false;
        // The message line hangs under the panel's parent, so it would stay behind if just the
        // panel were destroyed.
        _itemInfo?.Object.Destroy();
        _itemInfo = null;
        Object.Destroy();
    }

    public void OnTap()
    {
        // Taps count in two states. In TapWait they finish the showing; in Playing they skip to
        // its end, but not within the first 0.2 seconds. During FirstMsg they do nothing, since
        // the closing explanation moves the state on.
        if (_state == EffectState.TapWait)
        {
            SequenceManager.ShowTouchPlease(false);
            _state = EffectState.Done;
        }
        else if (_state == EffectState.Playing && _counter > ShortestShow)
        {
            _itemInfo?.SetText(_msg);
            JumpToEnd(_animation);
            JumpToEnd(_itemInfo?.GetAnim());
            EndShow();
        }
    }

    protected override void OnFrame()
    {
        if (_state == EffectState.Playing)
        {
            _counter += Time.Delta;
            if (!_animation.IsPlaying())
                EndShow();
        }
        // The back button acts as a tap and so obeys the same states.
        if (SequenceManager.PollBackButton(this))
            OnTap();
    }

    void EndShow()
    {
        // The flag is cleared before the explanation opens, so it is shown once for each filling.
        if (!_showFirstMsg)
        {
            WaitForTap();
            return;
        }
        (_showFirstMsg, _state) = (false, EffectState.FirstMsg);
        FirstDesc.ShowFirstDesc(() =>
        {
            // The panel may have been destroyed while the explanation was open; then no touch
            // prompt may appear.
            if (this)
                WaitForTap();
        }, eFirstDescID.REVIVAL_ITEM, Object.Parent!, false);
    }

    void WaitForTap()
    {
        SequenceManager.ShowTouchPlease(true);
        _state = EffectState.TapWait;
    }

    IEnumerator ShowMessageLater()
    {
        yield return Wait.Seconds(MessageDelay);
        // After a skipping tap this writes the same text again; after DestroyEffect there is no
        // line left to write to.
        _itemInfo?.SetText(_msg);
    }

    void StandBy(string? msg)
    {
        _msg = msg ?? "";
        // Made when there is a message for the first time, and reused if the panel is filled
        // again.
        if (_msg.Length > 0 && !_itemInfo)
            _itemInfo = Resources.Instantiate<PanelGetItemInfo>("2D/Prefab/Map/Panel_GetItem_Info", Object.Parent);
        // One deeper than the panel, so that the line isn't covered by it.
        _itemInfo?.GetPanel().Depth = _panel.Depth + 1;
        _itemInfo?.Object.Active = false;
        Object.Active = false;
        (_counter, _state) = (0, EffectState.StandBy);
    }

    void LoadCardIcon(int id)
    {
        _commonItemIcon.InitializeBundleTexIcon(originalResize: true);
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/Card_Icon", MapTextureManager.GetIconTexNameImpl(id, 0), AssetBundleManager.ePriority.Normal,
            (_, asset) =>
            {
                // The bundle can arrive after the icon is gone.
                if (_commonItemIcon)
                    _commonItemIcon.SetTextureIcon(asset.assetObject as Texture);
            });
    }

    void ShowLayout(bool isMultiple)
    {
        _oneRoot?.Active = !isMultiple;
        _multiRoot?.Active = isMultiple;
    }

    void SetName(string name)
    {
        foreach (var label in _txtItemName)
            label.Text = name;
    }

    /// <summary>
    /// True while the player's flag for having read about this item is unset. Without a player the
    /// comparison gives false, and nothing is explained.
    /// </summary>
    static bool NeedsExplanation(TreasureKind kind, int id) =>
        (kind, id) == (TreasureKind.item, (int)ItemCode.REVIVAL_01) && DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_REVIVAL_ITEM) == false;

    static void JumpToEnd(ClipPlayer? player)
    {
        if (player?[player.Default] is not { } clip)
            return;
        // Stopping alone would leave the clip at its current moment; sampling at its full length
        // sets the final pose.
        player.Stop();
        player.Sample(clip.Name, clip.Length);
    }
}
