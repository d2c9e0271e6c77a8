/*
 * Shows how far a character's biography has been written in each colour, and passes taps on to
 * callbacks. Initialize comes first, because it stores the callback and prepares the hexagon.
 * SetCharacter then picks the character and calls UpdateGroupExpansion, which can also be called
 * alone to redraw after levels change. Levels are read for the source character, but the maximum
 * levels for the version given.
 */
namespace Veylorn;

/// <summary>The part of a biography that shows the group's hexagon and leads to the inks.</summary>
public sealed class BiographiesCharaGroupExpansion : Component
{
    [Ui] SceneObject _nullGroupExpansion, _nullNoData, _biographiesAwareness;
    [Ui] Label _titleLabel, _buttonLabel;
    [Ui] GroupExpansionHexagon _hexagon;

    Action? _callbackGroupExpansion;
    int _charaId, _srcCharaId;

    public void Initialize(Action<int> colourTapped, Action open)
    {
        (_callbackGroupExpansion, _biographiesAwareness.Active) = (open, false);
        _hexagon.Initialize(isShowSupport: true, isShowText: true, colourTapped);
    }

    public void SetCharacter(int charaId)
    {
        (_charaId, _srcCharaId) = (charaId, DataManager.chara.getSrcOrOwnCharaId(charaId));
        if (DataManager.chara.get(_srcCharaId) is { } source)
            _titleLabel.Text = source.name + "列傳";
        UpdateGroupExpansion();
    }

    public void UpdateGroupExpansion()
    {
        var (player, group) = (DataManager.user.player!, DataManager.groupExpansion.GetCharaGroupExpansion(_charaId));
        (_nullGroupExpansion.Active, _nullNoData.Active) = (group is not null, group is null);
        if (group is null)
        {
            DebugUtils.LogError($"該当キャラがどの列伝記述テーブルにも属していません cid:{_charaId}");
            return;
        }
        // Take drops surplus entries, so no level beyond the known colours reaches the hexagon.
        foreach (var (colour, level) in player.GetGroupExpansionLvs(_srcCharaId).Take(Inks.Colours).Index())
            _hexagon.SetLevel(_charaId, colour, level, group.GetGroupExpansionMaxLv(colour));
        // Set before the button text, which is chosen by reading this mark's state back.
        _biographiesAwareness.Active = player.IsGroupExpansionLvMax(_srcCharaId);
        _buttonLabel.Text = _biographiesAwareness.Active ? "確認能力" : "使用墨水進行列傳記述";
    }

    void OnTapGroupExpansion()
    {
        Sfx.Play("SE_FIX");
        _callbackGroupExpansion?.Invoke();
    }
}
