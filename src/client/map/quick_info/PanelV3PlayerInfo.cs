/*
 * Shows the player's profile and sends changes of it to the server. UpdateData copies the saved
 * values into the fields and runs again after an answer about name, comment or favourite, so a
 * refused entry gives way to the saved one. Editors and pickers open through OpenWindow, which
 * allows one at a time and keeps it in _window; the title window is held apart and reused.
 * Selected stops both submits and OpenWindow.
 */
using static Veylorn.ProfileTexts;

namespace Veylorn;

/// <summary>The player's card: name and comment to write on, the favourite, the title. Its owner hears "UpdateData" after a new name.</summary>
public sealed class PanelV3PlayerInfo : Component
{
    [Ui] InputField _inputUserName, _inputComment;
    [Ui] Label _labelFavorite, _labelContinuousLogin, _labelVeySkillLevelLocked, _labelVeySkillLevel;
    [Ui] FaverIcon _favorIcon;
    [Ui] Picture _textureFavorite;
    [Ui] SceneObject _nullNoFavorite;
    [Ui] HonorPlateButton _honorPlate;

    readonly ScreenDialog _commonDialog;
    SceneObject? _owner;
    Component? _window;
    HonorSettingWindow? _honorSettingWindow;

    public PanelV3PlayerInfo() => _commonDialog = new(this);

    /// <summary>The window is closing: a field that loses the keyboard now sends nothing.</summary>
    public bool Selected { get; set; }

    public bool IsDispWindow => _commonDialog.IsOpen || _window || _honorSettingWindow?.IsOpen() == true;

    /// <param name="windows">Where its dialogs and windows go.</param>
    public void Initialize(SceneObject owner, SceneObject windows)
    {
        (_owner, _commonDialog.Holder) = (owner, windows);
        _honorPlate.Initialize(usePhrase: true, useEffect: true, _ => CallTapHonor(), scale: 1);
        UpdateData();
    }

    public void UpdateData()
    {
        (_inputUserName.Value, _inputComment.Value) = (Player.name ?? "", Player.comment ?? "");
        // Null for an id below 1 or an unknown character; both count as no favourite, with the
        // placeholder text and a favour level of 0.
        var favorite = CharacterName(Player.favorite);
        (_labelFavorite.Text, _nullNoFavorite.Active) = (favorite ?? "未設定", favorite is null);
        _favorIcon.Initialize(Object, favorite is null ? 0 : DataManager.charaFavorLv.GetCharaFavorLv(Player.favorite));
        _textureFavorite.ShowBuiltIn(null);
        if (favorite is not null)
            _textureFavorite.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(Player.favorite), Object);
        _honorPlate.SetHonorData(Player.honor);
        _labelContinuousLogin.Text = $"{DataManager.session.continuous_total}日";
        // Just one of the two labels is visible. The locked one names the rank from the tower
        // data, or says "not yet open" if there is none.
        var hasSkill = DataManager.tower.IsTowerPlayable();
        (_labelVeySkillLevel.Object.Active, _labelVeySkillLevel.Text) = (hasSkill, $"Lv.{Player.veylorn_power}");
        (_labelVeySkillLevelLocked.Object.Active, _labelVeySkillLevelLocked.Text) =
            (!hasSkill, DataManager.tower.info is { } tower ? $"Rank{tower.tower_play_border_lv}以上開放" : "尚未開放");
    }

    protected override void OnEnable()
    {
        // Without an owner Initialize has not run yet, and it will fill the panel itself.
        if (_owner)
            UpdateData();
    }

    static string? CharacterName(int cid) => cid < 1 ? null : DataManager.chara.get(cid)?.name;

    void OnSubmitUser()
    {
        // The pattern always matches and just names the taken text, so this returns if the panel
        // is closing or the name is unchanged. With Selected set, Take is not called.
        if (Selected || Take(_inputUserName, Player.name) is var name && name == Player.name)
            return;
        Rename(this, name, Player.heroName ?? name, () =>
        {
            Renamed();
            _commonDialog.Tell($"將玩家名更換為『{name}』！");
        }, isInvalid => Tell(isInvalid ? InvalidName : Failed));
    }

    void OnSubmitComment()
    {
        // The raw text is compared first, so an untouched field never reaches Take; the last test
        // catches a text that equals the saved one after Take.
        if (Selected || _inputComment.Value == (Player.comment ?? "") || Take(_inputComment, Player.comment) is var comment && comment == Player.comment)
            return;
        Comment(this, comment, () => Tell($"將留言變更為『{comment}』！"), isInvalid => Tell(isInvalid ? "輸入的文字列無法使用。\n※ 留言最多１０個字。\n特殊文字無法使用。" : Failed));
    }

    void Renamed()
    {
        UpdateData();
        _owner?.Send(nameof(UpdateData));
    }

    void Tell(string message, Action? read = null)
    {
        UpdateData();
        _commonDialog.Tell(message, read);
    }

    /// <returns>Null while the tab is locked or has a window open.</returns>
    T? OpenWindow<T>(string template) where T : Component
    {
        // Checked before the sound, so a blocked tap is silent; the null makes the callers skip
        // their BringIn.
        if (Selected || IsDispWindow)
            return null;
        Sfx.Play("SE_TOUCH");
        return (T?)(_window = Resources.Instantiate<T>("2D/Prefab/Map/Ver3/" + template, _commonDialog.Holder));
    }

    void OnTouchRename() => OpenWindow<PanelV3RenameWindow>("Panel_V3RenameWindow")?.BringIn(CloseEditor);
    void OnTouchComment() => OpenWindow<PanelV3CommentWindow>("Panel_V3CommentWindow")?.BringIn(CloseEditor);
    void OnTouchUserBuffWindow() => OpenWindow<PanelPlayerBuffInfo>("Panel_PlayerBuffInfo")?.BringIn(Player.GetPlayerBuffList());

    /// <summary>
    /// Shared by the name and comment editors. The window is dismissed either way, but the fields
    /// and the owner are refreshed only after a change.
    /// </summary>
    void CloseEditor(bool hasChanged)
    {
        (_window as DialogBase)?.Dismiss(true);
        if (hasChanged)
            Renamed();
    }

    void OnTouchFavorite()
    {
        if (OpenWindow<PanelV3FavoriteWindow>("Panel_V3FavoriteWindow") is not { } picker)
            return;
        picker.Initialize(Object);
        // A choice leaves the picker open during the request; it closes through the read callback
        // of the outcome message, good or bad. A cancel closes it at once.
        picker.BringIn((cid, isCancelled) =>
        {
            if (isCancelled)
                picker.Dismiss(true);
            else
                UpdateFavoriteChara(cid, () => picker.Dismiss(true));
        });
    }

    void UpdateFavoriteChara(int cid, Action read) => MapCommonUtil.Request(answer => DataManager.accessor.updateFavoriteChara(answer, cid), result =>
    {
        // Stored even if the panel is gone by now, since the server has accepted it; the message
        // needs a living panel.
        if (result == DP_RESULT.OK)
            Player.favorite = cid;
        if (this)
            Tell(result != DP_RESULT.OK ? Failed : CharacterName(cid) is { } name ? $"我的最愛角色更換為『{name}』！" : "我的最愛角色更換了。", read);
    });

    void OnTapHonor()
    {
        if (Selected)
            return;
        Sfx.Play("SE_TOUCH");
        CallTapHonor();
    }

    void CallTapHonor()
    {
        // Created if there is none, otherwise brought in again with the current title. Its
        // callback copies the title to the plate before dismissing the window.
        if (!_honorSettingWindow)
            (_honorSettingWindow = HonorSettingWindow.Create(_commonDialog.Holder))?.Initialize(_ =>
            {
                _honorPlate.SetHonorData(Player.honor);
                _honorSettingWindow?.Dismiss(false);
            });
        _honorSettingWindow?.BringIn(Player.honor);
    }
}
