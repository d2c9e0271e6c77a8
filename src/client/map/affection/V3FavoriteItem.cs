/*
 * Shows one selectable character: portrait, name and affection icon, for a real id, for nobody (0)
 * or for a random pick (below 0). Initialize has to come before SetCharaId, which loads pictures
 * through the manager stored there. A touch sends the owner the id that SetCharaId kept last.
 */
namespace Veylorn;

/// <summary>A character to pick, with their affection. Its owner hears "SelectItem" with the id.</summary>
public sealed class V3FavoriteItem : Component
{
    [Ui] CachedPicture _textureChara;
    [Ui] Label _labelName;
    [Ui] FaverIcon _faverIcon;
    [Ui] Button _button;
    [Ui] SceneObject _infoObject;

    CardResourceManager _cardResourceManager;
    SceneObject? _owner;
    int _charaid;

    /// <summary>What stands for nobody.</summary>
    public string Cid0String { get; set; } = "取下";

    public void Initialize(SceneObject owner, CardResourceManager cardResourceManager) => (_owner, _cardResourceManager) = (owner, cardResourceManager);
    public void EnableFaverPoint(bool show) => _faverIcon.Object.Active = show;
    public void SetTaken(bool isTaken) => (_button.IsEnabled, _infoObject.Active) = (!isTaken, isTaken);

    /// <param name="id">Below 0 for anybody.</param>
    public void SetCharaId(int id)
    {
        (_charaid, _labelName.Text) = (id, id == 0 ? Cid0String : id < 0 ? "隨機" : DataManager.chara.get(id)?.name ?? "");
        // Id 0 goes through ShowIcon like a real id; the question mark, or the dummy icon if it
        // can't be loaded, is for negative ids.
        if (id < 0)
            _textureChara.Show(Resources.Load<Texture>("2D/Texture/Card/main_gui_question_02") ?? _cardResourceManager.GetDummyIconTex());
        else
            _textureChara.ShowIcon(_cardResourceManager, id);
        // Affection exists for real characters alone, so the level isn't looked up for 0 or below.
        EnableFaverPoint(id > 0);
        if (id > 0)
            _faverIcon.Initialize(Object, DataManager.charaFavorLv.GetCharaFavorLv(id));
    }

    void OnTouch() => _owner?.Send("SelectItem", _charaid, required: true);
}
