/*
 * Fills the left page for the chain stories on top of what SideStoryPage does with the list. With
 * no story open it shows the clear marks; with a story open but no quest chosen, the picture of
 * its key character; and ShowQuest replaces that picture with the icons of the quest's cast and
 * the texts on their relations. Visibility hangs on Episode and _targetQuestIdx, which are read
 * again when the picture has loaded.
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
    [Ui] SceneObject _nullClearIcons, _nullRelation;
    [Ui] List<SceneObject> _clearIcons = [];
    [Ui] Picture _keyCharaTex;
    [Ui] List<CachedPicture> _spriteCharaIcon = [];
    [Ui] Label _txtRelations;

    protected override int TargetQuestID { get => _targetQuestID; set => _targetQuestID = value; }
    protected override EpisodeList[] Stories => DataManager.episode.getCampaginEpisode();
    protected override PanelScenario.ScenarioType Category => PanelScenario.ScenarioType.Campaign;

    protected override int NumberOf(int index) => -1;

    /// <summary>
    /// An episode that is not active yet shows as Current, so only a hidden story disables its
    /// rows.
    /// </summary>
    protected override MenuState StateOf(EpisodeList story, EpisodeInfo episode) =>
        story.hide ? MenuState.Disable : GetEpisodeMenuState(episode) == MenuState.Active ? MenuState.Active : MenuState.Current;

    public override void SetScenarioPage()
    {
        // Hidden ahead of the base call, so that a ShowQuest made during it is not undone.
        _nullRelation.Active = _keyCharaTex.Object.Active = false;
        base.SetScenarioPage();
        _nullClearIcons.Active = Episode is null;
        // A campaign value of 2 lights marks 0 and 1; without a player the comparison with null is
        // false and all stay off.
        foreach (var (index, mark) in _clearIcons.Index())
            mark.Active = index < DataManager.user.player?.campaign;
        if (_targetQuestIdx >= 0 || Episode?.quest is not [var first, ..] || DataManager.quest.findDigest(first)?.flag?.chara is not [var key, ..])
            return;
        _keyCharaTex.Color = DataManager.user.player?.IsOwnedCard(key.cid) == true ? Color.White : Unowned;
        // Loading may end after the player has moved on, so the callback checks again before
        // showing the picture.
        new CardResource().SetOrLoad(_keyCharaTex, $"cha_2d_card_{key.cid:D5}", () => _keyCharaTex.Object.Active = _targetQuestIdx < 0 && Episode is not null);
    }

    protected override void ShowQuest(QuestDigest quest)
    {
        int[] everyone = [.. quest.relation_id ?? quest.flag?.chara?.Select(static chara => chara.cid) ?? []];
        int[] cast = [.. everyone.Take(_spriteCharaIcon.Count)];
        (_keyCharaTex.Object.Active, _nullRelation.Active) = (false, true);
        // Centres the icons round 0: two stand at -52 and 52, three at -104, 0 and 104.
        foreach (var (index, icon) in _spriteCharaIcon.Index())
        {
            (icon.Object.Active, icon.Object.LocalX) = (index < cast.Length, (index - (cast.Length - 1) / 2f) * IconPitch);
            if (index < cast.Length)
                icon.ShowIcon(_pictures, cast[index]);
        }
        // One text for each pair of them, and none for a crowd of which some have no icon.
        _txtRelations.Text = string.Join('\n', Enumerable.Range(0, everyone.Length > cast.Length ? 0 : cast.Length * (cast.Length - 1) / 2)
            .Select(pair => quest.relation?.ElementAtOrDefault(pair) is { Length: > 0 } text ? text : "秘密"));
    }
}
