/*
 * Lets a bullet carry super-critical data, null until it is set.
 */
namespace Veylorn;

public partial class Bullet
{
    [Unbuilt("skills")] public cAbilitySuperCriticalBulletData? SuperCriticalBulletData { get; set; }
}
