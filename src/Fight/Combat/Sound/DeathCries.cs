namespace GreyBastion.Fight;

/// <summary>The cries of the dying.</summary>
public static class DeathCries
{
    extension(SoundHandler sound)
    {
        /// <summary>A death cry: a man's, a woman's or a boy's, at the pitch of the fighter's own throat.</summary>
        public void PlayDeadByGender(SceneObject? target, int genderType)
        {
            var cry = genderType switch
            {
                0 => "Dead/Man_Die_" + SoundHandler.RandomVariant(5),
                1 => "Dead/Woman_Die_" + SoundHandler.RandomVariant(7),
                2 => "Dead/Boy_Die_1",
                _ => null,
            };
            if (cry != null)
                SoundHandler.Play3DSound(target, cry, 1, pitch: target?.Get<FighterVoice>()?.Throat ?? 1);
        }
    }
}
