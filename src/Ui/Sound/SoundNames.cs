/*
 * Gives named calls to fixed resource paths, so that callers need not repeat them; the roll sound
 * instead builds its name from a number and plays at a scene object. Each call goes straight to
 * SoundHandler, and nothing is kept here.
 */
namespace GreyBastion.Ui;

/// <summary>Shortcuts for the most common interface and combat sounds.</summary>
public static class SoundNames
{
    /// <summary>
    /// The receiver only allows the call syntax: the bodies use static members and never read it.
    /// </summary>
    extension(SoundHandler sound)
    {
        public void PlayAcceptMission() => SoundHandler.Play("MenuEffect/MissionAccept", 0.7f);

        public void PlayClickNext() => SoundHandler.Play("MenuEffect/KelvaneStyleSelect");

        public void PlayChangeSlot() => SoundHandler.Play("MenuEffect/equipRunes_Sound");

        public void PlayQuickCloseMenu() => SoundHandler.Play("MenuEffect/QuickCloseMenu");

        public void PlayWrong() => SoundHandler.Play("MenuEffect/WrongButton");

        public void PlaySpeak() => SoundHandler.Play("MenuEffect/DialogBlip");

        public void PlaySuccessGain() => SoundHandler.Play("MenuEffect/WeaponLevelUp");

        public void PlayFollowerMiniHurt_Female() => SoundHandler.Play("Voice/Follower/Female_Follow_Small_Hurt_1");

        public void PlayRollSound(SceneObject? target, int value) =>
            SoundHandler.Play3DSound(target, SoundHandler.Numbered("Roll_", value), 0.6f);
    }
}
