/*
 * Shows one place on the area map with its icon, name plate, quest counter, reward and "next"
 * mark. Initialize fills it from the place's data, sizes the surroundings to the icon and picks
 * the state, whose colours tell open places from those for information only. The icon is a plain
 * sprite, a local template or a template from a bundle; the last arrives later and is tinted then.
 * The "next" mark lives under another root, so DestroyIcon must be called before the object itself
 * goes.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A place on an area's map, or a vortex there. Its map hears "SelectTown".</summary>
public sealed class LandmarkIcon : Component
{
    public enum OpenState { Open, InfoOnly, Closed, Uzu, Max }

    public const string TemplatePath = "2D/Prefab/Map/LandmarkIcon";
    public const int InvalidUzuId = -1, InvalidScheduleId = -1;
    const string IconFolder = "2D/Prefab/Map/Ver3/MapIcon/";
    const int LargeIcon = 91, PlateWidth = 130, PlateLetters = 4;
    const float TemplateIconY = -40, SpinOfFrame = -0.5f;

    public static readonly Color DisabledColor = new(0.353f, 0.353f, 0.353f);
    static readonly Color DisabledPlate = new(0.5f, 0.5f, 0.5f), DisabledTemplate = new(0.375f, 0.375f, 0.375f);

    [Ui] public Label _timeLeft;
    [Ui] Sprite _sprite, _labelBase;
    [Ui] Label _labelName, _questNum;
    [Ui] SceneObject _nullEventEffect, _nullIcon, _nullCounter, _nullNext, _nullBar, _button, _fog;
    [Ui] DragHandle _dragObj;
    [Ui] PlaceRewardIcon _nullRewardItem;

    SceneObject? _parentObj, _nextIcon, _ver3MapIcon;
    daPlaceInfo _placeInfo;
    OpenState _curState;

    public int UzuId { get; private set; } = InvalidUzuId;
    public int UzuScheduleId { get; private set; } = InvalidScheduleId;

    public int GetID() => _placeInfo.placeId;
    public daPlaceInfo GetPlaceInfo() => _placeInfo;
    public OpenState GetState() => _curState;
    /// <summary>
    /// Both ids must be set; OnFrame spins the sprite on this condition, whatever the state.
    /// </summary>
    public bool IsUzu() => UzuId != InvalidUzuId && UzuScheduleId != InvalidScheduleId;
    /// <summary>
    /// The mark's existence is the flag itself, so SetNextIcon changes the answer.
    /// </summary>
    public bool IsNextMainPlace() => _nextIcon;
    public void SetEventEffect(bool enable) => _nullEventEffect.Active = enable;
    public void SetReward(MapTextureManager texManager, TreasureKind kind, int item_id, int val) => _nullRewardItem.Show(texManager, kind, item_id, val);
    public void HideReward() => _nullRewardItem.Object.Active = false;

    /// <param name="dragTarget">What a drag that begins on it moves; with none, a handle above it takes the drag.</param>
    public void Initialize(SceneObject parent, daPlaceInfo info, SceneObject? dragTarget, int uzuId, int uzuScheduleId)
    {
        (_parentObj, _placeInfo, UzuId, UzuScheduleId) = (parent, info, uzuId, uzuScheduleId);
        (_dragObj.Target, _dragObj.Enabled) = (dragTarget, dragTarget && !SequenceManager.IsTutorial());
        HideReward();
        SetLabel(info.name);
        // Outside those event areas the atlas id is 0, which rules out the bundle and leaves local
        // templates.
        SetLandmarkIcon(info.icon, SeqMap.isCoverOrMopupEventArea ? info.icon_atlas : 0, info.ver3_flag);
        SetQuestNum(info.notifications);
        _nullBar.Active = info.gacha > 0;
        // It measures the sprite and the icon's scale, so it has to follow SetLandmarkIcon.
        AdjustPosition();
        // A disabled place is InfoOnly even when it is a vortex. This comes last so that a
        // template created above gets its tint too.
        SetState(!info.enable ? OpenState.InfoOnly : uzuId != InvalidUzuId ? OpenState.Uzu : OpenState.Open);
    }

    public void SetState(OpenState state)
    {
        // Closed is recorded but changes neither fog nor colours, which stay as the state before
        // left them.
        _curState = state;
        if (state == OpenState.Closed)
            return;
        var isDim = state == OpenState.InfoOnly;
        _fog.Active = isDim;
        (_sprite.Color, _labelBase.Color) = isDim ? (DisabledColor, DisabledPlate) : (Color.White, Color.White);
        _ver3MapIcon?.GetOrAdd<ChildrenColor>().SetColor(isDim ? DisabledTemplate : Color.White);
    }

    /// <summary>
    /// The plate fits four letters and grows by one font size for each further one: six letters at
    /// size 20 give 130 + 2 * 20 = 170.
    /// </summary>
    public void SetLabel(string txt) => (_labelName.Text, _labelBase.Width) = (txt, PlateWidth + _labelName.FontSize * Math.Max(txt.Length - PlateLetters, 0));
    public void SetQuestNum(int num) => (_nullCounter.Active, _questNum.Text) = (num != 0, StringUtil.IntToString(num));

    /// <param name="iconAtlasId">Above 0 a template may come from that bundle.</param>
    public void SetLandmarkIcon(int iconId, int iconAtlasId, bool isTemplate)
    {
        // A plain sprite needs a number other than 0. A template uses the bundle if it has an
        // atlas id and no local icon, else a local prefab if that exists; otherwise nothing is
        // added.
        _sprite.Enabled = !isTemplate && iconId != 0;
        if (_sprite.Enabled)
        {
            _sprite.SpriteName = $"map_icon_{iconId:D2}";
            _sprite.SetPixelSize();
            _nullIcon.LocalScale = iconId == LargeIcon ? new(1.5f, 1.5f, 1) : Vector3.One;
        }
        else if (isTemplate && iconAtlasId > 0 && !MapIconItem.IsExistLocalIcon(iconId))
            LoadBundleIcon(iconAtlasId, iconId);
        else if (isTemplate && $"{IconFolder}Panel_MapIcon{iconId:D4}" is var path && Templates.Exists(path))
            PlaceTemplateIcon(Templates.Create(path, _button));
    }

    /// <summary>Vortexes share one icon number, but not their colour.</summary>
    public void ShowVortex(int uzuId) => _sprite.SpriteName = $"map_icon_{daUzu.UzuAreaIconId}_{uzuId:D2}";

    public void AdjustPosition()
    {
        // The sprite's scaled half size places everything around it. A 100 by 80 sprite at scale 1
        // gives (50, 40): icon at Y 20, counter at (40, 50), bar at (-40, 50) and next mark at Y
        // 44.
        var half = _sprite.Size * _nullIcon.LocalScale.AsVector2() / 2;
        _nullIcon.LocalY = half.Y - 20;
        _nullCounter.LocalPosition = new(half.X - 10, half.Y + 10, 0);
        _nullBar.LocalPosition = new(10 - half.X, half.Y + 10, 0);
        _nullNext.LocalY = 2 * half.Y - 36;
    }

    public void SetNextIcon(bool set, SceneObject? rootObj)
    {
        if (!set)
        {
            // The mark hangs under rootObj and wouldn't vanish along with this landmark, so it is
            // destroyed by hand.
            _nextIcon?.DestroyNow();
            _nextIcon = null;
            return;
        }
        _nextIcon ??= Templates.Create("2D/Prefab/Map/Null_NextIcon", rootObj);
        _nextIcon?.Name = $"NextIcon_{_placeInfo.areaId}_{_placeInfo.placeId}";
        _nextIcon?.Active = true;
        // The position is copied once, not followed, so the landmark must already be placed and
        // adjusted.
        _nextIcon?.Position = _nullNext.Position;
    }

    public void DestroyIcon()
    {
        SetNextIcon(false, null);
        // Without a parent a later tap still sounds but sends nothing.
        _parentObj = null;
    }

    public void Tap()
    {
        Sfx.Play("SE_TOUCH");
        _parentObj?.Send("SelectTown", this);
    }

    protected override void OnFrame()
    {
        // Each frame multiplies onto the last rotation; normalizing keeps rounding errors from
        // building up.
        if (IsUzu() && _sprite.IsLive)
            _sprite.Object.LocalRotation = Quaternion.Normalize(_sprite.Object.LocalRotation * Angles.ToRotation(new(0, 0, SpinOfFrame)));
    }

    /// <summary>
    /// The template is requested only after the atlas has arrived, because its sprites need that
    /// atlas as soon as it is cloned.
    /// </summary>
    void LoadBundleIcon(int atlasId, int iconId) => Load<SpriteAtlas>($"AtlasMapIcon{atlasId}", atlas => Load<SceneObject>($"Panel_MapIcon{iconId:D4}", template =>
    {
        var icon = template.Clone(_button);
        foreach (var sprite in icon.GetAllBelow<Sprite>())
            sprite.Atlas = atlas;
        PlaceTemplateIcon(icon);
        // SetState ran before this template existed, so the current state is applied again to tint
        // it.
        SetState(_curState);
    }));

    void Load<T>(string name, Action<T> arrived) =>
        AssetBundleManager.Get().LoadRequest(typeof(T), "Bundle/MapIcon", name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            // An answer is dropped if the icon is gone or the asset has another type, which leaves
            // the place without a template.
            if (this && asset.assetObject is T loaded)
                arrived(loaded);
        }, ignoreErr: true);

    void PlaceTemplateIcon(SceneObject? icon)
    {
        _ver3MapIcon = icon;
        icon?.LocalY = TemplateIconY;
    }
}
