/*
 * Forwards each step of the progress effect to the icons that a quest concerns, and asks them
 * whether something still plays. IconsOf picks the nodes that hold the quest for a hero,
 * NextIconsOf the open nodes to which it leads. The queries answer false when no icon exists, just
 * as when all are at rest.
 */
using static Veylorn.PanelStoryChartIcon;

namespace Veylorn;

// What the progress effect does to the nodes. A node that is out of the band has no icon, and shows nothing.
public sealed partial class PanelChartMap
{
    /// <summary>
    /// OfType passes over the empty slots of nodes outside the band.
    /// </summary>
    IEnumerable<PanelStoryChartIcon> Icons => _itemList.OfType<PanelStoryChartIcon>();

    public bool IsEffectIcon(int quest, int hero) => IconsOf(quest, hero).Any();
    public bool IsPlayEffect(EffectType kind) => Icons.Any(icon => icon.IsPlayEffect(kind));
    public bool IsPlayDrawLine() => Icons.Any(icon => icon.IsPlayDrawLine);
    public bool IsPlayNextAnimationt() => Icons.Any(icon => icon.IsPlayingAnimation);

    /// <summary>On the open nodes to which the quest leads.</summary>
    public void SetCharaIconActive(QuestDigest quest, bool show) => Each(NextIconsOf(quest), icon => icon.SetCharaIconActive(quest.GetHeroList(), show));

    public void PlayNextEffect(QuestDigest quest, EffectType kind) => Each(NextIconsOf(quest), icon => icon.PlayEffect(kind));
    /// <summary>
    /// A line belongs to the node it leaves, so the quest's own node is picked here, not the next
    /// one.
    /// </summary>
    public void SetLineActive(QuestDigest quest, bool show) => Each(IconsOf(quest.quest_id, quest.hero), icon => icon.SetLineActive(quest.GetHeroList(), show));
    public void PlayDrawLine(QuestDigest quest) => Each(IconsOf(quest.quest_id, quest.hero), icon => icon.PlayDrawLine(quest.GetHeroList()));
    public void PlayEffect(int quest, int hero, EffectType kind) => Each(IconsOf(quest, hero), icon => icon.PlayEffect(kind));
    public void SetNextInactive(int quest, int hero) => Each(IconsOf(quest, hero), icon => icon.SetNextInactive());
    public void PlayNextAnimation(int quest, int hero) => Each(IconsOf(quest, hero), icon => icon.PlayNextAnimation());

    IEnumerable<PanelStoryChartIcon> IconsOf(int quest, int hero) => Icons.Where(icon => icon.IsContain(quest, hero));
    /// <summary>
    /// A gathering can lead its heroes to different rows, so several icons may match.
    /// </summary>
    IEnumerable<PanelStoryChartIcon> NextIconsOf(QuestDigest quest) => Icons.Where(icon => icon.HasOpened && NextRows(quest).Any(next => icon.questTreeDataList.Contains(next.Row)));

    static void Each(IEnumerable<PanelStoryChartIcon> icons, Action<PanelStoryChartIcon> act)
    {
        foreach (var icon in icons)
            act(icon);
    }
}
