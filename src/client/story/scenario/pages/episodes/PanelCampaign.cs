/*
 * Adds pictures of characters to the side story page. While a story is open with no quest marked,
 * SetScenarioPage loads the card of the first character in its first quest. ShowQuest hides that
 * card and lays out the icons and relation texts of one quest instead.
 */
using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>The chain stories. Beside each quest stand those who meet in it, and what they are to each other.</summary>
public sealed class PanelCampaign : SideStoryPage
{
    const int IconPitch = 104;

    static readonly Color Unowned = new(0.5f, 0.5f, 0.5f);

    public static int _targetQuestID = -1;

    [Ui] CardResourceManager _pictures;
    [Ui] SceneObject _nullClearIcons, _nullKeyChara, _nullRelation, _nullRelation2, _nullRelation3;
    [Ui] List<SceneObject> _clearIcons = [];
    [Ui] Picture _keyCharaTex;
    [Ui] List<CachedPicture> _spriteCharaIcon = [];
    [Ui] SceneObject[] _charaTex3;
    [Ui] Label _txtRelation2;
    [Ui] Label[] _txtRelation3;

    readonly CardResource _keyCard = new();

    protected override int TargetQuestID { get => _targetQuestID; set => _targetQuestID = value; }
    protected override EpisodeList[] Stories => DataManager.episode.getCampaginEpisode();
    protected override PanelScenario.ScenarioType Category => PanelScenario.ScenarioType.Campaign;

    protected override int NumberOf(int index) => -1;

    /// <summary>
    /// A hidden story is disabled before its progress is looked at.
    /// </summary>
    protected override MenuState StateOf(EpisodeList story, EpisodeInfo episode) =>
        story.hide ? MenuState.Disable : GetEpisodeMenuState(episode) == MenuState.Active ? MenuState.Active : MenuState.Current;

    public override void SetScenarioPage()
    {
        _nullRelation.Active = _nullKeyChara.Active = false;
        base.SetScenarioPage();
        _nullClearIcons.Active = Episode is null;
        // A value of 2 lights marks 0 and 1. Without a player the comparison is false and all stay
        // dark.
        foreach (var (index, mark) in _clearIcons.Index())
            mark.Active = index < DataManager.user.player?.campaign;
        if (_targetQuestIdx < 0 && Episode?.quest is [var first, ..] && DataManager.quest.findDigest(first)?.flag?.chara is [var key, ..])
            SetKeyCharaCard(key.cid);
    }

    void SetKeyCharaCard(int cid)
    {
        _keyCharaTex.Color = DataManager.user.player?.IsOwnedCard(cid) == true ? Color.White : Unowned;
        var story = _targetEpisodeIdx;
        // The picture may arrive after the player has moved on, so the card appears only if the
        // same story is still open and no quest is marked.
        _keyCard.SetOrLoad(_keyCharaTex, CharaPicture.Card(cid), () => _nullKeyChara.Active |= _targetQuestIdx < 0 && _targetEpisodeIdx == story);
    }

    /// <summary>Two stand side by side over what they are to each other, three in a triangle with a text on each side.</summary>
    protected override void ShowQuest(QuestDigest quest)
    {
        // The relation ids come first, then the characters of the quest's flag, and an empty list
        // if there are neither.
        int[] everyone = [.. quest.relation_id ?? quest.flag?.chara?.Select(static chara => chara.cid) ?? []];
        var shown = Math.Min(everyone.Length, _spriteCharaIcon.Count);
        (_nullKeyChara.Active, _nullRelation.Active) = (false, shown > 0);
        (_nullRelation2.Active, _nullRelation3.Active) = (everyone.Length == 2, everyone.Length == 3);
        foreach (var (index, icon) in _spriteCharaIcon.Index())
        {
            // Outside the triangle the icons are centred on the middle: two stand at -52 and 52,
            // raised by 34, and one stands at 0. The triangle takes its places from _charaTex3,
            // which therefore needs an entry for each icon.
            icon.Object.LocalPosition = _nullRelation3.Active ? _charaTex3[index].LocalPosition : new((index - (shown - 1) / 2f) * IconPitch, shown == 2 ? 34 : 0, 0);
            icon.Object.LocalScale = _nullRelation3.Active ? _charaTex3[index].LocalScale : new(1);
            icon.Object.Active = index < shown;
            // Icons beyond the shown count have no character to look up.
            if (icon.Object.Active)
                icon.ShowIcon(_pictures, everyone[index]);
            _txtRelation3[index].Text = RelationOf(index);
        }
        _txtRelation2.Text = RelationOf(0);

        // An absent or empty relation reads as a secret.
        string RelationOf(int pair) => quest.relation?.ElementAtOrDefault(pair) is { Length: > 0 } text ? text : "秘密";
    }
}
