namespace Veylorn.Art;

/// <summary>
/// The nodes of every body, named so that each is found by the end of its name: "l_forearm", not "l_lower_arm", which would
/// be an "r_arm" as well.
/// </summary>
enum Bone
{
    body, mesh, root, pelvis, spine, head, hair, cape,
    r_arm, r_forearm, r_hand, r_weapon_pos, l_arm, l_forearm, l_hand, l_weapon_pos,
    r_leg, r_shin, r_foot, l_leg, l_shin, l_foot,
}
